import { keyValue } from '~/host/keyValue';

type Id = number | string;

const storageKey = 'TaskStorage';

/** The offers that this phone has shown. A text that is no list rejects, so that nothing is written over it. */
async function shownOffers(): Promise<string[]> {
  const text = await keyValue.get(storageKey);
  const stored = text === null ? [] : JSON.parse(text);
  if (!Array.isArray(stored)) throw new Error('The stored offers are no list');
  return stored;
}

async function offerOnce(taskId: Id, goodsId: Id, businessId: Id, money: Id, navigation: { push(name: string, params: object): void }) {
  const offer = `bussnissId=${businessId}&goodsId=${goodsId}&taskId=${taskId}`;
  const shown = await shownOffers();
  if (shown.includes(offer)) return;
  void keyValue.set(storageKey, JSON.stringify([...shown, offer])).catch(() => {});
  const { PromotionTaskPopup } = await import('./PromotionTaskPopup');
  PromotionTaskPopup.show({
    show: true,
    type: 3,
    option: { money },
    callback: () => navigation.push('PullTask', { task_id: taskId, isDetail: true }),
  });
}

/** One after the other: two at once would read the same list, and one would be lost from it. */
let lastOffer = Promise.resolve();

export const TaskStorage = {
  /** Offers a goods' promotion task, at most once on each phone. Business 2 is local life, 3 the mall. */
  getTaskStorage(...offer: Parameters<typeof offerOnce>) {
    lastOffer = lastOffer.then(() => offerOnce(...offer)).catch(() => {});
  },
};
