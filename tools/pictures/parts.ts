/*
 * Makes the pieces from which scenes are composed, each as a string of SVG. Most are drawn around
 * an origin of their own and then handed to `at`, which puts them in place, so callers think only
 * in the scene's units. Several divide their line weight by the scale, which keeps outlines
 * equally thick at different sizes. SVG paints in order, so a piece covers those placed before it
 * in the string.
 */
import { outline, paint } from './style';
import { symbol } from './symbols';

/**
 * SVG applies the list from the right: the body is scaled, then turned about its own origin in
 * degrees, clockwise, and moved last. So x and y are not affected by the scale.
 */
export const at = (x: number, y: number, scale: number, body: string, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${body}</g>`;

/** Line weight of the scenes, in layout units. */
const stroke = 3;

/**
 * Mouths, placed relative to the middle of the bag. The keys also make up `Mood`; a new one gets
 * open eyes unless `eyes` treats it specially.
 */
const faces = {
  happy: '<path d="M-8 6H8A8 8 0 0 1-8 6Z" fill="#373737"/><path d="M-4.5 11.8a6 6 0 0 1 9 0 8 8 0 0 1-9 0Z" fill="#EF5837"/>',
  smile: `<path d="M-7 7q7 7 14 0" ${outline('ink', 3)}/>`,
  sad: `<path d="M-7 13q7-7 14 0" ${outline('ink', 3)}/>`,
  sleep: '<ellipse cx="0" cy="10" rx="4" ry="3.2" fill="#373737"/>',
  wonder: '<ellipse cx="0" cy="11" rx="4.5" ry="5" fill="#373737"/>',
};

export type Mood = keyof typeof faces;

/**
 * The glint is moved by 1.6 to the right in both eyes rather than mirrored, so the light seems to
 * come from one side.
 */
const eyes = (mood: Mood) =>
  mood === 'sleep'
    ? `<path d="M-21-3q5.5 5 11 0M10-3q5.5 5 11 0" ${outline('ink', 3)}/>`
    : [-15, 15]
        .map(x => `<circle cx="${x}" cy="-4" r="4.6" fill="#373737"/><circle cx="${x + 1.6}" cy="-5.6" r="1.5" fill="#fff"/>`)
        .join('');

/**
 * Used twice by `buddy`, first as the fill and then as the outline, with the darker lower part
 * between them so that it can't cover the line.
 */
const body = 'M-36-38H36a8 8 0 0 1 8 7.2l5.6 62A10 10 0 0 1 39.6 42h-79.2a10 10 0 0 1-10-10.8l5.6-62a8 8 0 0 1 8-7.2Z';

type Pose = { mood?: Mood; scale?: number; turn?: number /** Arm lines, from the body's centre. */; arms?: string; feet?: boolean };

/**
 * Each path holds both arms. They begin just inside the sides of the bag, which is painted later
 * and hides their ends; other arms should start there too.
 */
export const arms = {
  down: 'M-47 8q-11 6-12 18M47 8q11 6 12 18',
  cheer: 'M-46 2q-16-8-19-26M46 2q16-8 19-26',
  reach: 'M-47 8q-11 6-12 18M47 6q14 2 22-8',
  hold: 'M-47 10q-8 14 6 20M47 10q8 14-6 20',
};

/** The shopping bag that accompanies the user through the app. */
export function buddy(x: number, y: number, { mood = 'smile', scale = 1, turn = 0, arms: arm = arms.down, feet = true }: Pose = {}) {
  // Feet, arms and handle come before the body that covers their ends. The feet reach down to 52,
  // so an upright bag stands on a ground line at y + 52 × scale. Its line weights are not
  // corrected for the scale: at 2, the outline of 3 becomes 6.
  return at(
    x,
    y,
    scale,
    `${feet ? `<path d="M-16 42v10h-7M16 42v10h7" ${outline('ink', 4)}/>` : ''}
    <path d="${arm}" ${outline('ink', 4)}/>
    <path d="M-17-32v-11a17 17 0 0 1 34 0v11" ${outline('ink', 5)}/>
    <path d="${body}" fill="#FFE000"/>
    <path d="M-48.4 18Q0 38 48.4 18l1.2 13.2A10 10 0 0 1 39.6 42h-79.2a10 10 0 0 1-10-10.8Z" fill="#FFC400"/>
    <path d="${body}" ${outline('ink', stroke)}/>
    <circle cx="-17" cy="-29" r="2.6" fill="#373737"/><circle cx="17" cy="-29" r="2.6" fill="#373737"/>
    <ellipse cx="-27" cy="6" rx="6" ry="4" fill="#FF950E" fill-opacity=".6"/><ellipse cx="27" cy="6" rx="6" ry="4" fill="#FF950E" fill-opacity=".6"/>
    ${eyes(mood)}${faces[mood]}`,
    turn,
  );
}

/** A thing beside the buddy, in the same line. */
export const prop = (name: string, x: number, y: number, side: number, { color = 'ink', fill = 'white', turn = 0 } = {}) =>
  at(x, y, 1, symbol(name, { x: -side / 2, y: -side / 2, side, color, weight: (stroke * 24) / side, fill }), turn);

export const halo = (x: number, y: number, radius: number, color = 'cream') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${paint(color)}"/>`;

/**
 * The line goes on in a short dash at each end, after a gap of 10, so the drawing reaches 16
 * beyond both x1 and x2.
 */
export const ground = (x1: number, x2: number, y: number) =>
  `<path d="M${x1} ${y}H${x2}M${x1 - 16} ${y}h6M${x2 + 10} ${y}h6" ${outline('ink', stroke)}/>`;

/**
 * The star's points are 10 from its middle, hence the division.
 */
export const sparkle = (x: number, y: number, radius: number, color = 'deep') =>
  at(x, y, radius / 10, `<path d="M0-10Q1.5-1.5 10 0 1.5 1.5 0 10-1.5 1.5-10 0-1.5-1.5 0-10Z" fill="${paint(color)}"/>`);

/**
 * Dividing the stroke by the scale cancels the enlargement: at scale 2 it is 1.5, which shows as
 * 3.
 */
export const cloud = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    scale,
    `<path d="M-26 13a12 12 0 0 1-1-24A17 17 0 0 1 5-17 14 14 0 0 1 25-6a9.5 9.5 0 0 1 1 19Z" fill="#fff" stroke="#373737" stroke-width="${stroke / scale}" stroke-linejoin="round"/>`,
  );

/**
 * The coin is drawn with a radius of 20, and its rim is corrected to show as 3. The cap of 3.2
 * takes over below a radius of 18.75, so that the rim of a small coin doesn't fill it: at radius
 * 10 it shows as 1.6.
 */
export const coin = (x: number, y: number, radius: number, turn = 0) =>
  at(
    x,
    y,
    radius / 20,
    `<circle r="20" fill="#FFC400" stroke="#373737" stroke-width="${Math.min(3.2, (stroke * 20) / radius)}"/><circle r="14.5" fill="#FFE000"/><path d="m-6-8 6 7.5L6-8M0-.5V9M-6 0H6M-6 4.5H6" ${outline('ink', 2.6)}/>`,
    turn,
  );

/** A delivery scooter; a rider sits 40 above its middle. */
export const scooter = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    scale,
    `<g stroke="#373737" stroke-width="${stroke / scale}" stroke-linejoin="round" stroke-linecap="round">
    <path d="M30-36h15M34-36 46 16" fill="none" stroke-width="${5 / scale}"/>
    <path d="M-58 16a26 26 0 0 1 26-26h20a8 8 0 0 1 8 7l1.5 9H14L24-18a8 8 0 0 1 15 3l8 31-12 4H-58Z" fill="#FF8A4C"/>
    <rect x="-36" y="-18" width="34" height="9" rx="4.5" fill="#373737"/><rect x="-64" y="-42" width="30" height="30" rx="5" fill="#FFF5C7"/><path d="M-54-42v9h10v-9" fill="#FFC400"/>
    ${[-38, 44].map(wheel => `<circle cx="${wheel}" cy="20" r="13" fill="#fff"/><circle cx="${wheel}" cy="20" r="3.5" fill="#373737"/>`).join('')}</g>`,
  );
