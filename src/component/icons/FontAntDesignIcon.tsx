import AntDesign from '@expo/vector-icons/AntDesign';
import createIconSet from '@expo/vector-icons/createIconSet';
import type { ComponentProps } from 'react';
import glyphMap from './antGlyphs.json';

// The published font tells no outlined glyph from a filled one and cuts some off. The app's font carries those in use.
const OwnGlyph = createIconSet(glyphMap, 'vudaredi', require('../../asset/fonts/Vudaredi.ttf'));

type OwnName = keyof typeof glyphMap;
type Props = Omit<ComponentProps<typeof AntDesign>, 'name'> & { name: ComponentProps<typeof AntDesign>['name'] | OwnName };

const isOwn = (name: Props['name']): name is OwnName => name in glyphMap;

/** A glyph of the Ant Design icon font. */
export function FontAntDesignIcon({ name, ...rest }: Props) {
  return isOwn(name) ? <OwnGlyph name={name} {...rest} /> : <AntDesign name={name} {...rest} />;
}
