import { type ReactNode, useContext } from 'react';
import { Text as NativeText, StyleSheet, type TextProps } from 'react-native';
// @ts-expect-error: the package has no types
import { unstable_createElement as createElement } from 'react-native-web';
// @ts-expect-error: as above
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import { colors } from './colors';
import { fitText } from './fitText';

/** What a text that is one element can have. */
const plainProps = new Set([
  'children',
  'numberOfLines',
  'testID',
  'aria-hidden',
  'accessibilityLabel',
  'allowFontScaling',
  'ellipsizeMode',
]);

const isWords = (children: ReactNode): boolean =>
  Array.isArray(children) ? children.every(isWords) : typeof children !== 'object' || children === null;

/**
 * The app's text element, see Text.tsx. Most texts are only words: one element serves for them, in place of three components
 * and two contexts. There are hundreds on a page of goods.
 */
export function Text({ style, ...props }: TextProps) {
  const isInText: boolean = useContext(TextAncestorContext);
  if (isInText || !isWords(props.children) || Object.keys(props).some(name => !plainProps.has(name))) {
    // A new function each time: the text may have changed.
    const fit = props.adjustsFontSizeToFit && { ref: (text: unknown) => fitText(text as HTMLElement | null) };
    return <NativeText {...props} {...fit} style={[styles.colored, style]} />;
  }
  const { children, numberOfLines = 0, testID, accessibilityLabel } = props;
  return createElement('div', {
    children,
    testID,
    accessibilityLabel,
    'aria-hidden': props['aria-hidden'],
    style: [
      styles.text$raw,
      styles.colored,
      numberOfLines === 1 && styles.oneLine,
      numberOfLines > 1 && [styles.lines, { WebkitLineClamp: numberOfLines }],
      style,
    ],
  });
}

// As the toolkit's own text looks. Its styles aren't typed for browsers; a name with "$raw" becomes one class, below all others.
const styles = StyleSheet.create({
  colored: { color: colors.font },
  text$raw: {
    display: 'inline',
    position: 'relative',
    boxSizing: 'border-box',
    margin: 0,
    padding: 0,
    border: '0 solid black',
    backgroundColor: 'transparent',
    font: '14px System',
    textAlign: 'start',
    whiteSpace: 'pre-wrap',
    wordWrap: 'break-word',
  },
  oneLine: { maxWidth: '100%', overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap', wordWrap: 'normal' },
  lines: { display: '-webkit-box', maxWidth: '100%', overflow: 'clip', textOverflow: 'ellipsis', WebkitBoxOrient: 'vertical' },
} as Record<string, object>) as Record<'colored' | 'text$raw' | 'oneLine' | 'lines', object>;
