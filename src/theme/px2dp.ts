import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { Diment } from '~/host/metrics';

const scaledKeys = new Set([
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
]);
const unscaledText = /\d_no2px2dp$/i;

// The scale is fixed for the run: a resize or rotation must not mix two scales on one screen.
const windowWidth = Diment.size.width;

function scale<T extends Record<string, ViewStyle | TextStyle | ImageStyle>>(
  styles: T = {} as T,
  { uiWidthPx = 750, props = [] }: { uiWidthPx?: number; props?: string[] } = {},
): T {
  for (const style of Object.values(styles) as Record<string, unknown>[]) {
    for (const key of Object.keys(style)) {
      if (!scaledKeys.has(key) && !props.includes(key)) continue;
      const value = style[key];
      if (typeof value === 'number') style[key] = (value * windowWidth) / uiWidthPx;
      else if (typeof value === 'string' && unscaledText.test(value)) style[key] = Number(value.split('_')[0]);
    }
  }
  return styles;
}

/** Scales the sizes of a style sheet from design units to the window, in place. */
export const px2dp = Object.assign(scale, {
  _px2dp: (value: number, design = 750) => (value * windowWidth) / design,
  /** Marks a number that is already in layout units. The marked text passes as the number that it stands for. */
  _not: (value: number) => `${value}_no2px2dp` as unknown as number,
  _util: {
    flexCenter: { display: 'flex', flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    flexCenterX: { display: 'flex', flexDirection: 'row', justifyContent: 'center' },
    flexRightX: { display: 'flex', flexDirection: 'row', justifyContent: 'flex-end' },
    flexCenterY: { display: 'flex', flexDirection: 'row', alignItems: 'center' },
    flexBottomY: { display: 'flex', flexDirection: 'row', alignItems: 'flex-end' },
  } satisfies Record<string, ViewStyle>,
});
