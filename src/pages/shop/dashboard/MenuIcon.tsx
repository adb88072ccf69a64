/*
 * Draws the shop's menu icons, each as a single path looked up by name. The `viewBox` maps the 24
 * × 24 field onto the wanted size, so the paths needn't know how large they are drawn.
 */
import Svg, { Path } from 'react-native-svg';
import { colors } from '~/theme/colors';

/** Lines in a field of 24 × 24. */
const paths = {
  sliders: 'M4 7h9M17 7h3M4 17h3M11 17h9M15 5v4M9 15v4',
  clock: 'M12 3a9 9 0 1 0 0 18a9 9 0 0 0 0-18M12 7v5l3 2',
  tool: 'M14 7a4 4 0 0 1 5-3l-2 3l1 2l3-1a4 4 0 0 1-6 3l-7 8a2 2 0 0 1-3-3l8-7a4 4 0 0 1 1-2',
  list: 'M9 6h11M9 12h11M9 18h11M4 6h1M4 12h1M4 18h1',
  wallet: 'M4 6h14v3M4 6v11a2 2 0 0 0 2 2h14V9H6a2 2 0 0 1-2-3M16 14h1',
  check: 'M12 3a9 9 0 1 0 0 18a9 9 0 0 0 0-18M8 12l3 3l5-6',
  ticket: 'M4 6h16v4a2 2 0 0 0 0 4v4H4v-4a2 2 0 0 0 0-4zM14 6v2M14 11v2M14 16v2',
  box: 'M12 3l8 4v10l-8 4l-8-4V7zM4 7l8 4l8-4M12 11v10',
  truck: 'M3 6h11v10H3zM14 10h4l3 3v3h-7M7 16a2 2 0 1 0 0 4a2 2 0 0 0 0-4M17 16a2 2 0 1 0 0 4a2 2 0 0 0 0-4',
  refund: 'M4 12a8 8 0 1 0 3-6M7 2v4h4M9 9l3 4l3-4M12 13v4M9 14h6',
  grid: 'M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM14 14h6v6h-6z',
  bag: 'M5 8h14l1 13H4zM9 11V7a3 3 0 0 1 6 0v4',
  flame: 'M12 3c1 4 6 6 6 11a6 6 0 0 1-12 0c0-2 1-4 2-5c0 2 1 3 2 3c1-3 0-6 2-9',
  gift: 'M4 8h16v4H4zM6 12v9h12v-9M12 8v13M12 8c-5 0-5-5-2-5c2 0 2 3 2 5c0-2 0-5 2-5c3 0 3 5-2 5',
  percent: 'M18 6L6 18M7.5 5a2.5 2.5 0 1 0 0 5a2.5 2.5 0 0 0 0-5M16.5 14a2.5 2.5 0 1 0 0 5a2.5 2.5 0 0 0 0-5',
  horn: 'M4 10v4h3l9 5V5l-9 5zM19 9a4 4 0 0 1 0 6M8 14l1 6h3l-1-4',
  clipboard: 'M8 5H5v16h14V5h-3M8 3h8v4H8zM9 12h6M9 16h4',
  shop: 'M4 10v11h16V10M3 9l2-6h14l2 6a3 3 0 0 1-6 0a3 3 0 0 1-6 0a3 3 0 0 1-6 0M10 21v-6h4v6',
  receipt: 'M5 3v18l3-2l2 2l2-2l2 2l2-2l3 2V3zM9 8h6M9 12h6',
  code: 'M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM14 14h3v3M20 14v6h-3',
  door: 'M14 4h6v16h-6M4 12h11M11 8l4 4l-4 4',
  scan: 'M4 8V4h4M16 4h4v4M20 16v4h-4M8 20H4v-4M4 12h16',
} as const;

/**
 * Taken from the keys of `paths`: a new entry there is enough for a new icon, and a misspelt name
 * fails the type check.
 */
export type MenuIconName = keyof typeof paths;

/**
 * The line grows with the icon: 1.6 wide at the default size, 3.2 at a size of 48. `fill="none"`
 * matters, since SVG fills paths with black by default and closed shapes would turn into blots.
 */
export const MenuIcon = ({ name, size = 24, color = colors.theme }: { name: MenuIconName; size?: number; color?: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={paths[name]} stroke={color} strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round" fill="none" />
  </Svg>
);
