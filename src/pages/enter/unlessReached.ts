import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import { type EnterSubject, enterModal } from '~/stores/enterModal';

/** The server's steps of an applicant. */
const steps = {
  zy: { packageTaken: [2], applied: [3, 5] },
  oto: { packageTaken: [3], applied: [4, 5] },
};

/**
 * Passes over a failure when the server says that the applicant has got there all the same: the answer to this call or to
 * an earlier one was lost, and what was done once is refused for ever.
 */
export async function unlessReached(
  goal: 'packageTaken' | 'applied',
  request: Promise<unknown>,
  subject: EnterSubject = enterModal.subjectType,
) {
  try {
    await request;
  } catch (error) {
    const entry = subject === 'zy' ? makerEnterApi.fetchMain() : otoEnterApi.appleInfo();
    const step = await entry.then(
      ({ step }) => step,
      () => 0,
    );
    if (!steps[subject][goal].includes(step)) throw error;
  }
}
