import { openDialog } from '~/feedback/openDialog';
import type { OverlayHandle } from '~/feedback/overlay/overlay';
import { checkUpdate } from './checkUpdate';

export { ShareModal } from '../share/ShareModal';

type Tips = typeof import('./dialogTips');

/** Opens a prepared dialog, whose code loads with the first one. A dialog closed before that never shows. */
const onDemand =
  <A extends unknown[]>(pick: (tips: Tips) => (...args: A) => OverlayHandle) =>
  (...args: A): OverlayHandle => {
    let dialog: OverlayHandle | undefined;
    let wanted = true;
    import('./dialogTips').then(
      tips => {
        if (wanted) dialog = pick(tips)(...args);
      },
      () => {
        wanted = false;
      },
    );
    return {
      destroy() {
        wanted = false;
        dialog?.destroy();
      },
      update: (element, onBack) => dialog?.update(element, onBack),
      get isOpen() {
        return dialog?.isOpen ?? wanted;
      },
    };
  };

/** Every dialog under one name, for screens. Code below them takes `openDialog`. */
export const Dialog = {
  ...openDialog,
  checkUpdate,
  ruleTip: onDemand(tips => tips.BaseRuleDesc),
  rewardRuleTip: onDemand(tips => tips.RewardRuleDesc),
  signOnTip: onDemand(tips => tips.signOnTip),
  getRewardTip: onDemand(tips => tips.getRewardTip),
  imgText: onDemand(tips => tips.ImgText),
  CopyJump: onDemand(tips => tips.CopyJump),
};
