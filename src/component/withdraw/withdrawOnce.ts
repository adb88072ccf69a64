import { hasNoAnswer } from '~/http/hasNoAnswer';
import { type Creation, makeOnce } from '~/http/makeOnce';

/**
 * Takes money out of a purse. Rejects with what to tell the user. After a lost answer nothing tells one withdrawal from
 * another of the same amount: the next press always asks the user to look first.
 */
export async function withdrawOnce(withdrawal: Omit<Creation<unknown>, 'mayExist'>) {
  try {
    await makeOnce({ ...withdrawal, mayExist: async () => true });
  } catch (error) {
    throw hasNoAnswer(error) ? { message: '提现结果未知，请以余额明细为准', isUnknown: true } : error;
  }
}

export const isUnknown = (error: unknown) => (error as { isUnknown?: boolean } | undefined)?.isUnknown === true;
