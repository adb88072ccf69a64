/*
 * Checks which screen merchant onboarding opens, with the services mocked and the real stores in
 * between. `server` sets what the applicant's state will be, `enterRouter` loads it, and the
 * mocked navigation and toast show the outcome. The stores keep their contents from test to test,
 * which the failure cases use on purpose. The last two tests cover taps that are overtaken while
 * loading.
 */
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import { enterRouter } from './enterRouter';

jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
jest.mock('~/services/enterApi', () => ({
  makerEnterApi: { enterIndex: jest.fn(), fetchMain: jest.fn() },
  otoEnterApi: { fetchOtoData: jest.fn(), fetchAgreement: jest.fn(), appleInfo: jest.fn() },
}));
jest.mock('~/core/navigationService', () => ({ navigationService: { goToRoute: jest.fn() } }));

const maker = makerEnterApi as jest.Mocked<typeof makerEnterApi>;
const oto = otoEnterApi as jest.Mocked<typeof otoEnterApi>;
const offer = { type: 1, goods_id: 1, price: 1 };
const failure = { message: '服务器异常' };

/**
 * Sets the answers for both subjects at once. `failing` names the part that rejects: 'packages' is
 * what is loaded first, 'entry' is the applicant's step.
 */
function server({ packages = [offer], step = 0, failing = '' }) {
  const answer = async (part: string, value: unknown) => {
    if (part === failing) throw failure;
    return value as never;
  };
  // A type that isn't on offer resolves with undefined, so an empty `packages` means that nothing
  // is offered at all.
  maker.enterIndex.mockImplementation(async ({ type } = {}) =>
    answer(
      'packages',
      packages.find(entry => entry.type === type),
    ),
  );
  maker.fetchMain.mockImplementation(async () => answer('entry', { step }));
  oto.fetchOtoData.mockImplementation(async () => answer('packages', {}));
  oto.fetchAgreement.mockImplementation(async () => answer('packages', {}));
  oto.appleInfo.mockImplementation(async () => answer('entry', { step }));
}

beforeEach(() => jest.clearAllMocks());

it.each([
  [undefined, ['EnterOne', 'EnterOne', 'Entersigning', 'Auditresults', 'Auditresults', 'Busioverview_z', 'EnterOne']],
  ['oto', ['EnterOne', 'EnterOne', 'Payment', 'StoreClaim', 'Auditresults', 'EnterOne', 'Auditresults']],
])('opens the screen of each step for %s', async (subject, screens) => {
  // The position in the list is the step: for 'oto' the entry at 3 is 'StoreClaim', and 5, which
  // has no screen of its own, gives 'EnterOne'. An undefined subject counts as 'zy'.
  for (const [step, screen] of screens.entries()) {
    server({ step });
    await enterRouter(subject);
    expect(navigationService.goToRoute).toHaveBeenLastCalledWith(screen);
  }
});

it('says that the self-run entry is closed when nothing is on offer, whatever the step', async () => {
  // Step 5 would open 'Busioverview_z', so this shows that the closed entry is checked before the
  // step is.
  server({ packages: [], step: 5 });
  await enterRouter('zy');
  expect(Toast.show).toHaveBeenCalledWith('入驻通道关闭');
  expect(navigationService.goToRoute).not.toHaveBeenCalled();
});

it.each([
  ['zy', 'packages'],
  ['zy', 'entry'],
  ['oto', 'packages'],
  ['oto', 'entry'],
])('shows one message and opens nothing when loading for %s fails at the %s', async (subject, failing) => {
  // A complete run of the other subject comes first, so that its leftovers in the shared stores
  // could pass for an answer if the failure were missed.
  server({});
  await enterRouter(subject === 'zy' ? 'oto' : 'zy');
  jest.clearAllMocks();
  server({ failing });
  await enterRouter(subject);
  expect(Toast.errorHandle).toHaveBeenCalledTimes(1);
  expect(Toast.errorHandle).toHaveBeenCalledWith(failure);
  expect(Toast.show).not.toHaveBeenCalled();
  expect(navigationService.goToRoute).not.toHaveBeenCalled();
});

it('opens one screen for two quick taps', async () => {
  server({ step: 2 });
  // Both runs start before either has loaded. The second sets the subject to 'oto', the first then
  // finds itself left and stops, so step 2 opens 'Payment' and not 'Entersigning'.
  await Promise.all([enterRouter('zy'), enterRouter('oto')]);
  expect(navigationService.goToRoute).toHaveBeenCalledTimes(1);
  expect(navigationService.goToRoute).toHaveBeenCalledWith('Payment');
});

it('opens nothing once the user has left the screen of the tap', async () => {
  let key = 'tapped';
  navigationRef.current = { isReady: () => true, getCurrentRoute: () => ({ key, name: key }), getRootState: () => undefined } as never;
  server({ step: 2 });
  const entry = enterRouter('oto');
  // Runs while the entry still waits for its first answer, so the user is on another route when
  // the answer comes.
  key = 'elsewhere';
  await entry;
  // Reset before the check, so that a failing check leaves no route behind for other tests.
  navigationRef.current = null;
  expect(navigationService.goToRoute).not.toHaveBeenCalled();
});
