/** The pictures of a JD description page, in its order. */
export function jdPictures(html: string): string[] {
  return [...html.matchAll(/data-lazyload="([^"]*\.jpg)"/g)].map(([, address = '']) =>
    /https?:/.test(address) ? address.replace('http:', 'https:') : `https:${address}`,
  );
}
