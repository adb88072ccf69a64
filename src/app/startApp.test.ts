/*
 * Checks how a start goes through consent, permissions, configuration and tabs, and what follows
 * when one of them fails. The start-up code runs for real; the two fetchers and the confirm dialog
 * are mocks, and hostControl plays the device: it takes prepared answers, emits app states and
 * records calls. Both appStore and hostControl outlive a single test, so beforeEach puts them back
 * to a known state.
 */
import { appStore } from '~/core/appStore';
import { openDialog } from '~/feedback/openDialog';
import { hostControl } from '~/host/control';
import * as fetchers from '~/stores/configFetchers';
import { agree, whenAgreed } from './consent';
import { startApp } from './startApp';

jest.mock('~/stores/configFetchers', () => ({ fetchConfig: jest.fn(), fetchTabs: jest.fn() }));
jest.mock('~/feedback/openDialog', () => ({ openDialog: { confirm: jest.fn() } }));

const fetchConfig = jest.mocked(fetchers.fetchConfig);
const fetchTabs = jest.mocked(fetchers.fetchTabs);
const asked = () => hostControl.calls.map(call => call.name).filter(name => name.startsWith('permissions.'));
const exits = () => hostControl.callsTo('app.exitApp').length;

/**
 * The timer fires after the promise callbacks already queued, so work that the test holds no
 * promise for, such as what agree() sets off, gets done.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));
const setFirstRun = (isFirst: boolean) => Object.assign(appStore, { appConfig: { ...appStore.appConfig, isFirst, needShanyan: true } });
const phoneNumbers = () => hostControl.callsTo('toviShanyan.getPhoneInfo').length;

beforeEach(() => {
  setFirstRun(false);
  hostControl.reset();
  // A completed start leaves 5 here, from which runStartupSteps returns at once, so the next test
  // would fetch nothing.
  appStore.startStep = 0;
  // startApp itself calls fail only while init is false; a true left by an earlier test would hide
  // that path.
  appStore.changeLoadConf({ init: false, error: false });
  fetchConfig.mockReset().mockResolvedValue(undefined);
  fetchTabs.mockReset().mockResolvedValue(undefined);
});

it('asks a new user for nothing before the consent; a refusal then leaves the app', async () => {
  const useData = jest.fn();
  whenAgreed(useData);
  setFirstRun(true);
  await startApp();
  expect(appStore.loadConf).toEqual({ init: true, error: false });
  expect([asked(), phoneNumbers(), useData.mock.calls]).toEqual([[], 0, []]);

  hostControl.answer('permissions.READ_PHONE_STATE', 'denied');
  agree();
  await settle();
  expect([exits(), phoneNumbers(), useData.mock.calls.length]).toEqual([1, 0, 1]);

  hostControl.answer('permissions.READ_PHONE_STATE', 'granted');
  hostControl.emit('app.state', 'background');
  hostControl.emit('app.state', 'active');
  await settle();
  expect([exits(), phoneNumbers()]).toEqual([1, 1]);
});

it('asks for the permissions, fetches the configuration, then the tabs', async () => {
  const order: string[] = [];
  // Noting asked() at the moment of the fetch proves that both permission requests came before it.
  fetchConfig.mockImplementation(async () => void order.push(...asked(), 'config'));
  fetchTabs.mockImplementation(async () => void order.push('tabs'));
  await startApp();
  expect(order).toEqual(['permissions.READ_PHONE_STATE', 'permissions.ACCESS_COARSE_LOCATION', 'config', 'tabs']);
  expect(appStore.startStep).toBe(5);
  expect(appStore.loadConf).toEqual({ init: true, error: false });
});

// When the configuration fails, step 0 has noted 1 and setupThirdInit, which returns no promise,
// notes nothing, so the next start resumes at 1. When the tabs fail, step 3 has noted 4. The pair
// in calls counts the configuration and tab fetches over both starts.
it.each([
  { failing: 'config', fetch: fetchConfig, stepCode: 3, resumesAt: 1, calls: [2, 1] },
  { failing: 'tabs', fetch: fetchTabs, stepCode: 4, resumesAt: 4, calls: [1, 2] },
])('shows the error page when the $failing cannot be fetched, and resumes there', async ({ fetch, stepCode, resumesAt, calls }) => {
  fetch.mockRejectedValueOnce({ stepCode });
  await startApp();
  expect(appStore.loadConf).toEqual({ init: true, error: true });
  expect(appStore.startStep).toBe(resumesAt);

  await startApp();
  expect(appStore.loadConf).toEqual({ init: true, error: false });
  expect([fetchConfig.mock.calls.length, fetchTabs.mock.calls.length]).toEqual(calls);
  expect(asked()).toHaveLength(2);
});

it('leaves the app when a permission is refused, and asks for nothing more', async () => {
  hostControl.answer('permissions.READ_PHONE_STATE', 'denied');
  await startApp();
  expect(asked()).toEqual(['permissions.READ_PHONE_STATE']);
  expect(exits()).toBe(1);
  expect(fetchConfig).not.toHaveBeenCalled();
  expect(appStore.loadConf.init).toBe(false);

  // Android keeps it in the background. The prompt's own end is no return.
  hostControl.answer('permissions.READ_PHONE_STATE', 'granted');
  hostControl.emit('app.state', 'active');
  await settle();
  expect(appStore.loadConf.init).toBe(false);
  hostControl.emit('app.state', 'background');
  hostControl.emit('app.state', 'active');
  await settle();
  expect(appStore.loadConf).toEqual({ init: true, error: false });
});

it('waits for the answer to the offered settings page before it leaves', async () => {
  hostControl.answer('permissions.ACCESS_COARSE_LOCATION', 'never_ask_again');
  const start = startApp();
  await settle();
  expect(exits()).toBe(0);
  // The start stays pending until the dialog is answered, so awaiting it before this press would
  // hang the test.
  jest.mocked(openDialog.confirm).mock.lastCall?.[0]?.cancelPress?.();
  await start;
  expect(exits()).toBe(1);
});

// The error carries no stepCode, so runStartupSteps calls neither callback; startApp then finds
// init still false and calls fail itself.
it('shows the error page after a failure that no step foresaw', async () => {
  fetchConfig.mockRejectedValueOnce(new Error('unforeseen'));
  await startApp();
  expect(appStore.loadConf).toEqual({ init: true, error: true });
  expect(exits()).toBe(0);
});

it('never runs the steps twice at once', async () => {
  await Promise.all([startApp(), startApp()]);
  expect(fetchTabs).toHaveBeenCalledTimes(1);
});
