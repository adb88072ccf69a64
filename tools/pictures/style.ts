/** What runs through all pictures: the colours of the app, one line, one way to set text. */
export const palette = {
  ink: '#373737',
  grey: '#959595',
  light: '#C8C8C8',
  mist: '#F4F4F4',
  white: '#FFFFFF',
  cream: '#FFF5C7',
  main: '#FFE000',
  deep: '#FF950E',
  theme: '#EF5837',
  gold: '#CBAA6B',
  green: '#2BB741',
  blue: '#2F9BEA',
};

export type Color = keyof typeof palette;

export const paint = (color: string) => (color in palette ? palette[color as Color] : color);

export type Drawing = {
  width: number;
  height: number;
  /** Pixels for each unit of width and height. */
  scale?: number;
  body: string;
};

let gradients = 0;

/** A gradient from one corner of its shape to another; hands back its definition and the fill that uses it. */
export function gradient(stops: string[], [x1, y1, x2, y2] = [0, 0, 1, 0]) {
  const id = `g${++gradients}`;
  const marks = stops.map((stop, i) => {
    const [color = '', opacity = '1'] = stop.split('/');
    return `<stop offset="${i / (stops.length - 1)}" stop-color="${paint(color)}" stop-opacity="${opacity}"/>`;
  });
  return {
    define: `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${marks.join('')}</linearGradient>`,
    fill: `url(#${id})`,
  };
}

type TextStyle = { size: number; color?: string; weight?: 400 | 700; anchor?: 'start' | 'middle' | 'end'; spacing?: number };

/** One line of text, its middle at `y`. */
export function label(
  text: string,
  x: number,
  y: number,
  { size, color = 'white', weight = 700, anchor = 'middle', spacing = 0 }: TextStyle,
) {
  // The font's characters reach from 0.88 above the base line to 0.12 below it.
  return `<text x="${x + (anchor === 'middle' ? spacing / 2 : 0)}" y="${y + size * 0.37}" font-family="Noto Sans CJK SC" font-size="${size}" font-weight="${weight}" letter-spacing="${spacing}" text-anchor="${anchor}" fill="${paint(color)}">${text}</text>`;
}

export const outline = (color: string, width: number) =>
  `fill="none" stroke="${paint(color)}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;
