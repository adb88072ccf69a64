import { PullTaskItem } from '~/component/promotionTask/PullTaskItem';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { Band } from './GoodsPage';
import { OtoShopJoinBanner } from './OtoShopJoinBanner';
import { OtoUpgradeTip } from './OtoUpgradeTip';

/** What the user can earn beside the goods. */
export const PromotionBlocks = ({ goods: { upgrade_tips, task_id, task_amount, regional_agency } }: { goods: OtoGoodsDetail }) => (
  <>
    {upgrade_tips?.is_show ? <OtoUpgradeTip upgrade_tips={upgrade_tips} /> : null}
    <Band />
    {Number(task_id) !== 0 && <PullTaskItem task_id={Number(task_id)} task_amount={task_amount} />}
    {regional_agency?.regional_status === 1 && (
      <>
        <OtoShopJoinBanner agency={regional_agency} />
        <Band />
      </>
    )}
  </>
);
