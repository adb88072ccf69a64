import type { EditedGoods } from '~/services/shopGoodsService';

interface ShopGoodsSpecBlockProps {
  spec_type: number;
  goodsDetail: EditedGoods;
  isEdit?: boolean;
  /** The goods are a copy of regular ones. */
  isClone?: boolean;
  /** Gets the goods with one field changed. */
  inputPress: (goods: EditedGoods) => void;
  /** Gets the goods with the specs that were saved. */
  isEditSave: (goods: EditedGoods) => void;
}

/** Prices and stock of goods. */
export function ShopGoodsSpecBlock(_: ShopGoodsSpecBlockProps) {
  return null;
}
