interface Point {
  x: number;
  y: number;
}

/** The places of the values in a box, evenly from left to right. The lowest line is zero, or the lowest value below it. */
export function chartPoints(values: readonly unknown[], width: number, height: number): Point[] {
  const numbers = values.map(value => Number(value) || 0);
  // A single value lies all across the box.
  const heights = numbers.length === 1 ? [...numbers, ...numbers] : numbers;
  const low = Math.min(0, ...heights);
  const span = Math.max(0, ...heights) - low || 1;
  return heights.map((value, index) => ({ x: (index / (heights.length - 1)) * width, y: height - ((value - low) / span) * height }));
}

/** A smooth line through the points that never swings beyond them. */
export function smoothPath(points: readonly Point[]) {
  const steps = points.slice(1).map(({ y }, index) => y - (points[index]?.y ?? y));
  const slope = (index: number) => {
    const before = steps[index - 1] ?? steps[index] ?? 0;
    const after = steps[index] ?? before;
    return before * after > 0 ? (2 * before * after) / (before + after) : 0;
  };
  return points.reduce((path, { x, y }, index) => {
    const from = points[index - 1];
    if (!from) return `M${x},${y}`;
    const third = (x - from.x) / 3;
    return `${path}C${from.x + third},${from.y + slope(index - 1) / 3} ${x - third},${y - slope(index) / 3} ${x},${y}`;
  }, '');
}
