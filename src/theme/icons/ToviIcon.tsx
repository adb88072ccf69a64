/*
 * Draws glyphs from the same font file as ControlIcon, at size 22 and in the app's font colour
 * unless the caller gives others.
 */
import createIconSet from '@expo/vector-icons/createIconSet';
import type { ComponentProps } from 'react';
import { colors } from '~/theme/colors';
import glyphMap from './toviGlyphs.json';

const Glyph = createIconSet(glyphMap, 'vudaredi', require('~/asset/fonts/Vudaredi.ttf'));

/** A glyph of the app's own icon font. */
export function ToviIcon({ size = 22, color = colors.font, ...rest }: ComponentProps<typeof Glyph>) {
  return <Glyph size={size} color={color} {...rest} />;
}
