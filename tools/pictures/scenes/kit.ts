import { draw } from '../families';
import type { Drawing } from '../style';
import { moments } from './moments';

/** The pictures of the merchant screens' kit, by file. */
export const kit: Record<string, () => Drawing> = {
  empty: moments.empty as () => Drawing,
  'goods/select_on': () => draw({ family: 'mark', state: 'on' }),
  'goods/select_off': () => draw({ family: 'mark', state: 'off' }),
  'goods/noSelect': () => draw({ family: 'mark', state: 'none' }),
  'goods/sliceTip': () => draw({ family: 'line', symbol: 'info', color: 'grey' }),
  'goods/goods_del': () => draw({ family: 'line', symbol: 'trash-2', color: 'grey' }),
  'goods/goods_edit': () => draw({ family: 'line', symbol: 'pencil', color: 'grey' }),
  'shopInfo/whatmean': () => draw({ family: 'line', symbol: 'circle-question-mark', color: 'grey' }),
};
