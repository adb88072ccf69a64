import { picture } from '../pictures/address';
import { now } from '../time';
import { type LocalOrder, type LocalOrderLine, line } from './localOrders';

/** Uses of a voucher that a shop wrote off at once. */
export interface VoucherUse {
  shop_id: number;
  time: number;
  uses: number;
  left: number;
  /** Who did it. */
  operator: string;
  buyer: { avatar: string; nickname: string };
  order: Pick<LocalOrder, 'sn' | 'created_at' | 'payment_at' | 'remark' | 'credit_mode'>;
  line: LocalOrderLine;
}

const buyers = ['周小满', '林一', '陈果', '苏木', '何田田'];

/** Of the last days in shop 501. One order was paid with points as well, one had promoted goods. */
export const startVoucherUses = (): VoucherUse[] =>
  Array.from({ length: 23 }, (_, index) => {
    const time = now() - 1800 - index * 24000;
    const created_at = time - 90000 - index * 700;
    const num = 1 + (index % 3);
    return {
      shop_id: 501,
      time,
      uses: 1,
      left: num - 1,
      operator: index % 2 ? '王店员' : '李青禾',
      buyer: { avatar: picture.avatar((index % 5) + 1), nickname: buyers[index % buyers.length] ?? '' },
      order: {
        sn: `O${created_at}${7900 - index}`,
        created_at,
        payment_at: created_at + 60,
        remark: index % 4 === 1 ? '周末去，麻烦留靠窗的位置' : '',
        credit_mode: '1',
      },
      line: line([2004, 2009, 2012, 2003][index % 4] ?? 2004, {
        num,
        ...(index === 1 && { credit_num: 500 }),
        ...(index === 2 && { is_promotion: 1 }),
      }),
    };
  });
