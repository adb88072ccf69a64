/*
 * Turns the state from drawState into a panel: none without a state, the counts while running,
 * otherwise a result whose picture and text both follow the state.
 */
import { JoiningPanel, ResultPanel } from '~/component/orders/DrawPanel';
import { settings } from '~/config/settings';
import type { LuckyOrderState } from '~/services/luckyApi';
import { drawState } from './luckyOrderRows';

/**
 * The keys are also the picture names: `won` loads won.png. `running` has its own panel.
 */
const texts = {
  full: '拼团人数已满，参加拼团失败',
  revealing: '',
  invalid: '抱歉，因未达到抢购参与人数，活动已失效',
  lost: '很遗憾，抢购失败',
  won: '恭喜您，抢购成功！',
};

/** How the draw stands for an order. `logo` shows its goods. */
export function LuckyDrawStatePanel({ group_buy, logo }: { group_buy: LuckyOrderState; logo?: string }) {
  const state = drawState(group_buy);
  if (!state) return null;
  if (state === 'running') return <JoiningPanel goods={logo} needed={group_buy.need_num} joined={group_buy.real_num} />;
  const picture = `${settings.storageUrl}/common/app/miniapp/zy/lucky/${state}.png`;
  return <ResultPanel picture={picture} goods={state === 'lost' || state === 'won' ? logo : undefined} text={texts[state]} />;
}
