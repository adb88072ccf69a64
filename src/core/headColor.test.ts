/*
 * Checks which source colours a page header: the banner's slides come before the head component,
 * and white stands in where neither has colours. Small builders make the component lists, and each
 * case names only the fields it cares about.
 */
import type { DecorationProp } from './appTypes';
import { buildHeadColor } from './headColor';

const white = ['#fff', '#fff', '#fff'];
const slide = (config: DecorationProp['config']): DecorationProp => ({ type: 'image', config });
const height = (value: string): DecorationProp => ({ type: 'height', config: { height: value } });
const coloured = { data: { colorA: '#1', colorB: '#2', colorC: '#3' } };
const banner = (...componentProps: DecorationProp[]) => [{ componentId: '10', componentProps }];
const head = (config: DecorationProp['config']) => [{ componentId: '1', componentProps: [{ type: 'nav', config }] }];

// In the last case the banner has no slide, so the colours come from the head component, and its
// empty height gives way to 300.
it.each([
  ['nothing to colour', [], [], { colors: [white], status_bar: ['black'], headerHeight: '300', bannerColor: false }],
  ['a head component only', head(coloured), [], { colors: [['#1', '#2', '#3']], status_bar: ['black'], bannerColor: false }],
  ['a head component without colours', head({ title: '首页' }), [], { colors: [white], bannerColor: false }],
  [
    'a banner whose height comes before its slides',
    [],
    banner(height('360'), slide({ ...coloured, status_bar: 'white' }), slide({})),
    // The first entry belongs to the first slide, wherever the height stands.
    { colors: [['#1', '#2', '#3'], white], status_bar: ['white', 'black', 'black'], headerHeight: '360', bannerColor: true },
  ],
  [
    'a banner of heights only',
    head(coloured),
    banner(height('')),
    { colors: [['#1', '#2', '#3']], headerHeight: '300', bannerColor: false },
  ],
])('colours a page with %s', (_, headComponent, bodyComponent, expected) => {
  // Compares just the fields listed in the case, but arrays must match in length too.
  expect(buildHeadColor({ headComponent, bodyComponent })).toMatchObject(expected);
});
