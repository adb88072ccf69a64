import createIconSet from '@expo/vector-icons/createIconSet';
import antGlyphs from './antGlyphs.json';
import controlGlyphs from './controlGlyphs.json';

/** The glyphs of the app's controls, from its own font: the published icon fonts and their tables are large. */
export const ControlIcon = createIconSet({ ...antGlyphs, ...controlGlyphs }, 'vudaredi', require('~/asset/fonts/Vudaredi.ttf'));
