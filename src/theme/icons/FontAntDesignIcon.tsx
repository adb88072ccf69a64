import AntDesign from '@expo/vector-icons/AntDesign';
import type { ComponentProps } from 'react';
import glyphMap from './antGlyphs.json';
import { ControlIcon } from './ControlIcon';

type OwnName = keyof typeof glyphMap;
type Props = Omit<ComponentProps<typeof AntDesign>, 'name'> & { name: ComponentProps<typeof AntDesign>['name'] | OwnName };

// The published font tells no outlined glyph from a filled one and cuts some off. The app's font carries those in use.
const isOwn = (name: Props['name']): name is OwnName => name in glyphMap;

/** A glyph of the Ant Design icon font. */
export function FontAntDesignIcon({ name, ...rest }: Props) {
  return isOwn(name) ? <ControlIcon name={name} {...rest} /> : <AntDesign name={name} {...rest} />;
}
