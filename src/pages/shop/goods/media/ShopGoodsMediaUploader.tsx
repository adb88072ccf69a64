interface ShopGoodsMediaUploaderProps {
  type?: 'photo' | 'video';
  /** What it starts with, by its type. */
  images?: readonly string[];
  video?: string;
  isEdit?: boolean;
  changeImg?: (images: string[]) => void;
  changeVideo?: (video: string) => void;
}

/** The pictures of goods, or their film. */
export function ShopGoodsMediaUploader(_: ShopGoodsMediaUploaderProps) {
  return null;
}
