interface Drag {
  offset: number;
  /** The last change of the offset; positive towards later pages. */
  change: number;
  /** Window units in a millisecond. */
  velocity: number;
}

/** The page on which a drag comes to rest. A quick one turns one page, however short it was. */
export function snapPage({ offset, change, velocity }: Drag, height: number, count: number) {
  const rest = offset % height;
  const isQuick = Math.abs(velocity) > 1;
  let page = change > 0 ? Math.floor(offset / height) : Math.ceil(offset / height);
  if (change > 0 && (isQuick || rest > height / 2)) page += 1;
  // Without a rest the drag has ended on a page.
  if (change < 0 && rest !== 0 && (isQuick || rest < height / 2)) page -= 1;
  return Math.min(Math.max(page, 0), count - 1);
}
