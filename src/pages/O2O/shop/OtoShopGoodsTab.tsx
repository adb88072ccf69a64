interface ShopGoodsTabProps {
  shopId: number | string;
  /** Opens the shop's cart. */
  showModal: () => void;
}

/** What the shop delivers, to put into its cart. Empty until that cart is built. */
export const OtoShopGoodsTab = (_: ShopGoodsTabProps) => null;
