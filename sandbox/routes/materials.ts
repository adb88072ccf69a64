/*
 * Serves share materials from two sources. The guide feeds are built on request from consecutive
 * runs of the mall's goods and paged by cursor, one builder filling both under different keys. The
 * material list filters stored records by business, pages them by number and adds the settings
 * that the control may override.
 */
import type { Call, Routes } from '../call';
import { finalPrice, type Goods, goods } from '../data/goods';
import { type Material, materials, picturesOf } from '../data/materials';
import { picture } from '../pictures/address';
import { now } from '../time';

/**
 * Ages are derived from the id and move along with the clock: id 45 gives 45 % 40 = 5, so 5 * 5400
 * + 1200 = 28200 seconds ago. They repeat after 40 ids.
 */
const createdAt = (id: number) => now() - (id % 40) * 5400 - 1200;

function materialRecord({ id, business, goods }: Material) {
  // A material needs at least one goods, as `first` is read unchecked below. The `goods` here are
  // the material's own and hide the imported list.
  const [first] = goods;
  const entry = (item: Goods, image: string | string[]) => ({
    goods_id: item.id,
    image,
    price: finalPrice(item),
    // The first local goods is a best seller.
    source_type: item.id === 2001 ? '1' : '0',
  });
  return {
    id,
    business_type: business,
    created_at: createdAt(id),
    share: String(first.sales % 900),
    content: `${goods.map(item => `<p>${item.title}</p>`).join('')}<p style="color:#959595">${first.description}</p>`,
    item_mode: goods.length > 1 ? 2 : 1,
    goods_list: goods.length > 1 ? goods.map(item => entry(item, item.image)) : entry(first, picturesOf(first)),
  };
}

/** Three or four goods each; the last one of every fourth is gone. */
function guideMaterial(index: number) {
  // Index 0 takes goods 0 to 2, index 1 takes 3 to 6, and index 2 starts at 6 again, so an odd
  // material shares its fourth goods with the next one.
  const items = goods.slice(index * 3, index * 3 + 3 + (index % 2));
  const [first] = items;
  return {
    add_time: createdAt(index),
    author_avatar: picture.avatar(index + 1),
    name: '好物推荐官',
    share_times: String((first?.sales ?? 0) % 900),
    copy_text: `${first?.title}\n${first?.description}，领券更划算`,
    item_list: items.map((item, place) => ({
      item_id: index % 4 === 3 && place === items.length - 1 ? '0' : String(item.id),
      item_pic: item.image,
      item_end_price: finalPrice(item).toFixed(2),
    })),
  };
}

/**
 * Rounding down leaves out a last group of fewer than three: 10 goods make the indexes 0, 1 and 2.
 */
const guideMaterials = Array.from({ length: Math.floor(goods.length / 3) }, (_, index) => index);

/** They page by a cursor, which here is the page number. */
function guidePage(call: Call) {
  // A cursor below 1 reads as the first page. Past the end the items are empty, though the cursor
  // still moves on.
  const page = Math.max(1, call.number('min_id', 1));
  return { items: guideMaterials.slice((page - 1) * 10, page * 10).map(guideMaterial), min_id: page + 1 };
}

/** The library of share materials. */
export const materialRoutes: Routes = {
  open: {
    'GET /tbk/hao-dan-ku/get-selected-items': call => {
      const { items, min_id } = guidePage(call);
      return { item_list: items, min_id };
    },
    'GET /tbk/hao-dan-ku/get-subject-hot': call => {
      const { items, min_id } = guidePage(call);
      return { advise_list: items, min_id };
    },
    // The control's `material` switches the businesses.
    'POST /material/list': call => {
      const size = Math.max(1, call.number('size', 20));
      // Page 3 of size 20 starts at 40. Both numbers are held to at least 1, so the start is never
      // negative.
      const start = (Math.max(1, call.number('page', 1)) - 1) * size;
      const list = materials.filter(({ business }) => business === call.number('business_type'));
      // The control's fields come last so that they win over the defaults. Spreading an undefined
      // setting adds nothing.
      const switches = { tbk_switch: 1, o2o_switch: 1, maker_switch: 1, ...(call.state.config.material as object) };
      return {
        list: list.slice(start, start + size).map(materialRecord),
        config: { ...switches, editor_name: '好物小编', editor_logo: picture.logo(5, 'sparkles') },
      };
    },
    'POST /material/update': () => null,
  },
};
