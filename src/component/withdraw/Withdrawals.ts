import { hasNoAnswer } from '~/http/hasNoAnswer';
import { makeOnce, sinceNow } from '~/http/makeOnce';
import { type Amount, money } from '~/utils/money';

interface Purse<Row> {
  /** Of all purses. */
  name: string;
  isMerchants?: boolean;
  balance: () => Promise<Amount>;
  /** The newest movements. */
  records: () => Promise<Row[]>;
  idOf: (row: Row) => unknown;
  /** What a movement took out. */
  takenBy: (row: Row) => Amount;
  showRecords: () => void;
}

/** Takes money out of one purse, once, though an answer may get lost. A screen makes its own while it opens. */
export class Withdrawals<Row> {
  private find: (amount: Amount, held: Amount) => Promise<Row[] | undefined>;

  constructor(private readonly purse: Purse<Row>) {
    this.find = this.fromNow();
  }

  /** `held` is the balance that the user sees. Rejects with what to tell the user. */
  async send(amount: Amount, held: Amount, request: () => Promise<unknown>) {
    const { find } = this;
    const { name, isMerchants, showRecords } = this.purse;
    try {
      await makeOnce<unknown>({ name, isMerchants, request: amount, send: request, find: () => find(amount, held), showAll: showRecords });
    } catch (error) {
      throw hasNoAnswer(error) ? { message: '提现结果未知，请以余额明细为准', isUnknown: true } : error;
    } finally {
      // The next one of the same amount must not be taken for this one.
      this.find = this.fromNow();
    }
  }

  private fromNow() {
    const { balance, records, idOf, takenBy } = this.purse;
    const find = sinceNow(records, idOf);
    return async (amount: Amount, held: Amount) => {
      const found = await find(row => money(takenBy(row)).eq(money(amount)));
      if (!found || found.length > 0) return found;
      // Records may come late; money that has left tells enough to ask the user.
      return money(await balance()).lt(money(held)) ? undefined : found;
    };
  }
}

export const isUnknown = (error: unknown) => (error as { isUnknown?: boolean } | undefined)?.isUnknown === true;
