/*
 * Describes, as data, what the merchant's task lists offer for each of the two kinds: tabs, page
 * size, refresh event, and the tag and buttons of a card. The status of a task steers it: tabs are
 * defined by statuses, while `tagOf` and `actionsOf` branch on them. An action carries its
 * question and its call over a list of ids, and `useDemandActions` runs it.
 */
import { colors } from '~/theme/colors';
import { type DemandTask, DemandTaskStatus, taskOrderService } from './taskOrderService';

/** Tasks that the merchant pays by itself, and those that run through the platform. */
export type DemandKind = 'own' | 'platform';

interface DemandTab {
  title: string;
  statuses: readonly number[];
  /**
   * Names a field of `demandCountStore`. A tab with two statuses still has a single count.
   */
  count: 'status_10' | 'status_20' | 'status_21' | 'status_30' | 'status_40';
  /** Counts above 99 are told in full. */
  isCountFull?: boolean;
  /** Above the first task. */
  notice?: string;
}

const { published, taken, unpaid, underReview, finished, cancelled } = DemandTaskStatus;
const toConfirm: DemandTab = { title: '待确认', statuses: [taken], count: 'status_20' };
const ownPublished: DemandTab = { title: '我发布的', statuses: [published], count: 'status_10' };
const called: DemandTab = { title: '已取消', statuses: [cancelled], count: 'status_40' };

interface KindOptions {
  tabs: readonly DemandTab[];
  pageSize: number;
  /** A reload of the first tab ends the choosing of several tasks. */
  reloadEndsManaging: boolean;
  refreshEvent: 'RefreshShopDemandList' | 'RefreshShopPlatformDemandList';
  empty: string;
}

export const demandKinds: Record<DemandKind, KindOptions> = {
  own: {
    tabs: [toConfirm, ownPublished, { title: '已确认', statuses: [finished], count: 'status_30' }, called],
    pageSize: 20,
    reloadEndsManaging: true,
    refreshEvent: 'RefreshShopDemandList',
    empty: '暂无相关数据哦',
  },
  platform: {
    tabs: [
      toConfirm,
      ownPublished,
      {
        title: '待审核',
        statuses: [unpaid, underReview],
        count: 'status_21',
        isCountFull: true,
        notice: '超过30天未进行支付，任务将会自动取消',
      },
      { title: '已完成', statuses: [finished], count: 'status_30' },
      called,
    ],
    pageSize: 10,
    reloadEndsManaging: false,
    refreshEvent: 'RefreshShopPlatformDemandList',
    empty: '暂无相关数据哦～',
  },
};

/**
 * A count of 0 leaves the bare title. 120 gives "(99+)" after it, or "(120)" with `isCountFull`.
 */
export const tabTitle = ({ title, isCountFull }: Pick<DemandTab, 'title' | 'isCountFull'>, count: number) =>
  count === 0 ? title : `${title}(${count > 99 && !isCountFull ? '99+' : count})`;

const blue = '#6CACFA';

/** The tag at the top of a task's card. */
export function tagOf({ status, is_forbidden }: Pick<DemandTask, 'status' | 'is_forbidden'>) {
  // These two leave first, since the last line calls whatever remains normal. There `is_forbidden`
  // matters for a published task alone: a taken one is tagged as normal even with it set.
  if (status === cancelled || status === unpaid) return undefined;
  if (status === underReview) return { text: '审核中', color: blue };
  return status === published && is_forbidden ? { text: '禁用', color: colors.theme } : { text: '正常', color: blue };
}

export interface DemandAction {
  name: string;
  /** Asked before it is done. */
  question?: string;
  /** Without a call the payment of the tasks opens. */
  call?: (ids: readonly DemandTask['id'][]) => Promise<unknown>;
}

/**
 * Fits a request for a single id to the list that `DemandAction.call` gets. The ids go one after
 * another, and a rejection ends the loop: if the second of three fails, the first stays done and
 * the third isn't sent.
 */
const one = (call: (params: { id: DemandTask['id'] }) => Promise<unknown>) => async (ids: readonly DemandTask['id'][]) => {
  for (const id of ids) await call({ id });
};

const disable: DemandAction = {
  name: '任务禁用',
  question: '是否确认禁用任务需求，禁用后用户将不可再接单。',
  call: one(taskOrderService.demandChangeStatus),
};
/**
 * Sends the same request as `disable`, with nothing but the id; the two differ in name and
 * question.
 */
const enable: DemandAction = {
  name: '任务启用',
  question: '是否确认启用任务需求，启用后用户将可继续接单。',
  call: one(taskOrderService.demandChangeStatus),
};
const remove: DemandAction = {
  name: '删除任务',
  question: '是否删除任务，删除后将需要重新发布。',
  call: one(taskOrderService.demandCancer),
};
const refuse: DemandAction = {
  name: '取消接单',
  question: '是否取消接单，取消后用户将需要重新接单。',
  // All ids go in one request here, not one by one as with `one`.
  call: ids => taskOrderService.demandProcess({ ids, status: 2 }),
};
/**
 * Agreeing to an own task sends the request after the question. The platform's action has no
 * `call`, so after its question the payment opens instead.
 */
const agree: Record<DemandKind, DemandAction> = {
  own: {
    name: '同意接单',
    question: '是否同意接单，确认后奖金将会转至该用户账户余额中！',
    call: ids => taskOrderService.demandProcess({ ids, status: 1 }),
  },
  platform: { name: '同意接单', question: '是否同意接单？' },
};
const payReward: DemandAction = { name: '支付奖金' };

/** For one taking, or for several at once. */
export const takingActions = (kind: DemandKind) => [refuse, agree[kind]];

/** The buttons of a task's card. */
export function actionsOf({ status, is_forbidden }: Pick<DemandTask, 'status' | 'is_forbidden'>, kind: DemandKind): DemandAction[] {
  // Deleting is offered only while the task is forbidden, so a merchant has to disable a published
  // task before the card lets it be deleted.
  if (status === published) return is_forbidden ? [remove, enable] : [disable];
  if (status === taken) return takingActions(kind);
  return status === unpaid ? [payReward] : [];
}
