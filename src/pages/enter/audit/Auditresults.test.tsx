/*
 * Checks that the audit page shows the right application again after another kind was opened above
 * it. Both kinds share one store, so the local-life entry overwrites the step that the mall
 * application had.
 */
import { screen } from '@testing-library/react-native';
import { Toast } from '~/feedback/Toast';
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import { enterModal } from '~/stores/enterModal';
import { comeBackTo } from '../comeBackTo';
import Auditresults from './Auditresults';

/**
 * Step 3 is under audit for a mall shop, whose refusal is step 4.
 */
const underAudit = { step: 3, admin_account: {}, examine_step: [], data: {}, info: null };
const fetchMain = jest.spyOn(makerEnterApi, 'fetchMain');
jest.spyOn(makerEnterApi, 'enterIndex').mockResolvedValue({});
// As a number, the step of a refused application for a mall shop.
jest.spyOn(otoEnterApi, 'appleInfo').mockResolvedValue({ info: null, step: 4, admin_account: {} });
const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();

it.each([
  ['and its state is read again', () => fetchMain.mockResolvedValue(underAudit), 0],
  ['and its state could not be read again', () => fetchMain.mockRejectedValue({ message: '系统繁忙' }), 1],
])('a mall application under audit stays so after a local-life entry was opened above it, %s', async (_, answer, failures) => {
  enterModal.subjectChange('zy');
  fetchMain.mockResolvedValue(underAudit);
  await enterModal.fetchEntering();
  await comeBackTo(Auditresults, async () => {
    enterModal.subjectChange('oto');
    // Leaves step 4 in the store. Read as a mall step it would show a refusal.
    await enterModal.fetchEntering();
    // Sets what the mall request will answer on the way back.
    answer();
  });
  screen.getByText('审核中');
  // A failed reload is reported once, and the page still says it is under audit.
  expect(toast).toHaveBeenCalledTimes(failures);
});
