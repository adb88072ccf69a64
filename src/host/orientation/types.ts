/** Landscape has the top of the phone to the left. */
export type Direction = 'portrait' | 'landscape';

/** What the stack's screen takes: Android turns with the screen in front. */
export interface TurningScreen {
  setOptions: (options: { orientation?: 'portrait' | 'landscape_right' }) => void;
}

export interface Orientation {
  turn(direction: Direction, screen?: TurningScreen): void;
}

/** The host's module on iPhones. */
export interface DeviceOrientation {
  /** "right" turns the screen to landscape, "left" back to portrait. */
  orientation(direction: 'left' | 'right'): void;
}
