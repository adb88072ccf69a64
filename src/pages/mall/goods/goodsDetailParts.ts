/** All that the goods detail is made of. */

export { PullTaskItem } from '~/component/promotionTask/PullTaskItem';
export { SingleComment } from '../reviews/SingleComment';
export { ZYCommentImg } from '../reviews/ZYCommentImg';
export { Standard } from '../sku/Standard';
export { BottomByGroup, BottomWithBuyAndCol } from './GoodsBar';
export { LikeBanner, ShopEnter, ShopGoodsDetail, TitleWithPrice } from './GoodsSections';
export { GroupInfoItem } from './group/GroupInfoItem';
export { GroupEmpty, GroupItem } from './group/GroupItem';
export { GroupModal } from './group/GroupModal';
export { ImageSwipe } from './ImageSwipe';
export { ZySearchBar } from './ZySearchBar';
