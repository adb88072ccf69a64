/*
 * Turns a press on an order's button into another screen or a confirmed request. Two of the
 * actions navigate at once. The other three take their texts and their request from a table, ask
 * through the prompt, and send only when the merchant agrees; projectsChanged goes along with the
 * request so that the change can be announced.
 */
import { usePrompt } from '~/component/forms/usePrompt';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { projectsChanged } from '~/utils/appEvents';
import { useStable } from '~/utils/useStable';
import { projectOrderApi } from './projectOrderApi';
import type { ShopAction } from './projectRules';

interface Change {
  title?: string;
  text: string;
  send: (order: { id: number; shop_id: number | string }) => Promise<unknown>;
  done: string;
}

/**
 * Partial because 修改尾款 and 查看项目 have no entry: act returns for both before it looks here.
 */
const changes: Partial<Record<ShopAction, Change>> = {
  取消订单: { text: '确认取消该订单？取消后用户将不可支付该笔订单', send: projectOrderApi.projectcancel, done: '取消成功' },
  提前结束: {
    title: '提前结束',
    text: '是否确认提前结束，确认后订单将完结',
    send: projectOrderApi.earlyFinish,
    done: '提前结束成功',
  },
  确认竣工: {
    title: '确认竣工',
    text: '是否确认确认竣工，确认后将开始进入保修期',
    send: projectOrderApi.confirmComplete,
    done: '确认竣工成功',
  },
};

/** What the shop's buttons do with its orders, one thing at a time. The screen draws `prompt`. */
export function useProjectActions(shopId: number | string) {
  const { ask, prompt } = usePrompt();
  const answer = useAnswer();
  const act = useStable((id: number, action: ShopAction) => {
    if (action === '修改尾款') return navigationService.goToRoute('ChangeBalance', { id, shopId });
    if (action === '查看项目') {
      return navigationService.goToRoute('ProjectPushPage', { pageType: 'shopView', shop_id: shopId, order_id: id });
    }
    const change = changes[action];
    if (!change) return;
    const { title, text, send, done } = change;
    // Runs only from onSure. The toast stands after the await, so a rejection there skips the
    // message of success.
    const perform = async () => {
      await tellOfChange(send({ id, shop_id: shopId }), projectsChanged);
      Toast.show(done);
    };
    ask({ title, text, sureText: '确定', onSure: () => void answer(perform) });
  });
  return { act, prompt };
}
