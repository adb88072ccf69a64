import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { Diment } from '~/host/metrics';

const scaledKeys = [
  'width',
  'height',
  'top',
  'right',
  'bottom',
  'left',
  'margin',
  'marginTop',
  'marginRight',
  'marginBottom',
  'marginLeft',
  'marginVertical',
  'marginHorizontal',
  'padding',
  'paddingTop',
  'paddingRight',
  'paddingBottom',
  'paddingLeft',
  'paddingVertical',
  'paddingHorizontal',
  'borderRadius',
  'borderTopLeftRadius',
  'borderTopRightRadius',
  'borderBottomLeftRadius',
  'borderBottomRightRadius',
  'shadowRadius',
  'borderLeftWidth',
] as const;
type ScaledKey = (typeof scaledKeys)[number];
const alwaysScaled: ReadonlySet<string> = new Set(scaledKeys);

declare const unit: unique symbol;
/** A length in layout units, as a view takes it. */
export type Dp = number & { readonly [unit]: 'dp' };
/** Is a text until `px2dp` has read it, which no view can use. */
type Marked = number & { readonly [unit]: 'marked' };
type Unmarked<V> = number extends V ? Exclude<V, number> | (number & { readonly [unit]?: 'dp' }) : V;

/** These are lengths too, but stay as they are written: a bare number there is most likely meant in design units. */
type UnscaledLength =
  | 'gap'
  | 'rowGap'
  | 'columnGap'
  | 'flexBasis'
  | 'start'
  | 'end'
  | `inset${string}`
  | `${'min' | 'max'}${'Width' | 'Height'}`
  | `${'margin' | 'padding'}${'Start' | 'End' | 'Inline' | 'Block'}${string}`
  | `border${'Start' | 'End'}${string}Radius`
  | `border${'Top' | 'Bottom'}${'Start' | 'End'}Radius`;

type AnyStyle = ViewStyle & TextStyle & ImageStyle;
type DesignStyle<More extends string> = {
  [K in keyof AnyStyle]?: K extends ScaledKey | More
    ? AnyStyle[K]
    : K extends UnscaledLength
      ? Exclude<AnyStyle[K], number> | Dp | 0
      : Unmarked<AnyStyle[K]>;
};

const unscaledText = /\d_no2px2dp$/i;

// The scale is fixed for the run: a resize or rotation must not mix two scales on one screen.
const windowWidth = Diment.size.width;

function scale<T extends Record<string, DesignStyle<More>>, const More extends string = never>(
  styles: T = {} as T,
  { uiWidthPx = 750, props = [] }: { uiWidthPx?: number; props?: readonly More[] } = {},
): T {
  for (const style of Object.values(styles) as Record<string, unknown>[]) {
    for (const key of Object.keys(style)) {
      if (!alwaysScaled.has(key) && !(props as readonly string[]).includes(key)) continue;
      const value = style[key];
      if (typeof value === 'number') style[key] = (value * windowWidth) / uiWidthPx;
      else if (typeof value === 'string' && unscaledText.test(value)) style[key] = Number(value.split('_')[0]);
    }
  }
  return styles;
}

/** A number that is in layout units already, for the lengths that `px2dp` leaves as they are. */
export const dp = (value: number) => value as Dp;

/** Scales the sizes of a style sheet from design units to the window, in place. */
export const px2dp = Object.assign(scale, {
  _px2dp: (value: number, design = 750) => ((value * windowWidth) / design) as Dp,
  /** Marks a number that is already in layout units. The marked text passes as the number that it stands for. */
  _not: (value: number) => `${value}_no2px2dp` as unknown as Marked,
  _util: {
    flexCenter: { display: 'flex', flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    flexCenterX: { display: 'flex', flexDirection: 'row', justifyContent: 'center' },
    flexRightX: { display: 'flex', flexDirection: 'row', justifyContent: 'flex-end' },
    flexCenterY: { display: 'flex', flexDirection: 'row', alignItems: 'center' },
    flexBottomY: { display: 'flex', flexDirection: 'row', alignItems: 'flex-end' },
  } satisfies Record<string, ViewStyle>,
});
