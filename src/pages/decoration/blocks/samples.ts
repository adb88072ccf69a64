/*
 * Supplies ready-made block configurations in the shape of server data. Small builders wrap a
 * picture or a setting as a decoration entry, and the exported samples combine them. Picture
 * addresses are put together from the storage address in the settings, so the path pieces here
 * must match the stored file names.
 */
import { settings } from '~/config/settings';
import type { DecorationProp } from '~/core/appTypes';
import { colors } from '~/theme/colors';

const picture = (path: string) => `${settings.storageUrl}/${path}.svg`;

/**
 * "more" is spread last, so a function given there replaces the default link as a whole.
 */
const image = (path: string, title: string, more?: object): DecorationProp => ({
  type: 'image',
  businessType: 1,
  config: { image: picture(path), title, function: { type: 'static', id: 15, title }, ...more },
});
/**
 * The type tells a block what the entry is for: plain settings by default, "height" or "search"
 * where named.
 */
const setting = (config: DecorationProp['config'], type = 'setting'): DecorationProp => ({ type, businessType: 1, config });

/**
 * The position is part of the file name, from "entry/flame-0" to "entry/baby-8", so a change of
 * order asks for other pictures.
 */
const entries = [
  ['flame', '热销榜'],
  ['timer', '限时抢购'],
  ['ticket-percent', '领券中心'],
  ['shirt', '女装'],
  ['utensils', '美食'],
  ['sparkles', '美妆'],
  ['sofa', '居家'],
  ['headphones', '数码'],
  ['baby', '母婴'],
] as const;

/** Configurations as the server sends them, one for each kind of block. */
export const blockSamples = {
  slideTabs: [],
  goodsRow: [setting({ data: { id: 104 } })],
  mainBanner: [image('banner/1', '春茶上新季'), image('banner/2', '数码焕新周'), setting({ height: '300' }, 'height')],
  adBanner: [image('strip/1', '会员日'), image('strip/2', '新人礼包'), setting({ height: '160' }, 'height')],
  topNav: [
    setting({ data: { colorA: '#F89168', colorB: colors.theme, colorC: '#FFFFFF' } }),
    image('head/layout-grid', '分类'),
    image('head/message-circle-more', '消息', { function: { type: 'static', id: 4, title: '消息' } }),
    setting({ searchType: [{ name: 'TB', check: true, businessType: 1 }] }, 'search'),
  ],
  entries: entries.map(([icon, title], index) => image(`entry/${icon}-${index}`, title)),
} satisfies Record<string, DecorationProp[]>;

/** For each arrangement of a picture box, the tiles by number, height and column. */
export const pictureBoxSamples: DecorationProp[][] = [
  ['1-200-1of1'],
  ['1-200-1of2', '2-200-2of2'],
  ['1-250-1of3', '2-250-2of3', '3-250-3of3'],
  ['1-412-1of2', '2-206-2of2', '3-206-2of2'],
  ['1-206-1of2', '2-412-2of2', '3-206-1of2'],
].map(tiles => [setting({ switch: 'true' }), ...tiles.map(tile => image(`box/${tile}`, '限时秒杀', { image_height: tile.split('-')[1] }))]);
