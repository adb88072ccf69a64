import { noop } from '~/config/constants';
import { appStore, hydrate, StorageKey } from '~/core/appStore';
import { hostApp } from '~/host/app';
import { setupPermission } from '~/native/permissions';
import { ToviShanyan } from '~/native/ToviShanyan';
import { fetchConfig, fetchTabs } from '~/stores/configFetchers';
import { setupThirdInit } from './setup';

// Begins with the first import and is shared by all runs.
const restored = hydrate(StorageKey, appStore);

/** In this order; the index of a step is its code. */
const steps: (() => Promise<unknown> | undefined)[] = [
  setupPermission,
  () => setupThirdInit(),
  () => restored,
  fetchConfig,
  () => {
    // The phone number of the one-tap login is fetched meanwhile.
    if (!appStore.isLogin && appStore.appConfig.needShanyan) ToviShanyan.getPhoneInfo(noop);
    return fetchTabs();
  },
];
/** The restore is no progress of its own: a later run finds it done. */
const restoreStep = 2;

const stepCodeOf = (error: unknown) => (error as { stepCode?: number } | undefined)?.stepCode;

/**
 * Runs the start-up steps from `startStep` on and notes in `appStore` how far they came, so that a later run resumes
 * there. Completes when the run has ended, however it ended; tells whether the app is being left.
 */
export function runStartupSteps(startStep = 0, onSuccess: () => void = noop, onFail: () => void = noop) {
  if (startStep >= steps.length) return undefined;
  const run = async () => {
    try {
      for (const [index, step] of steps.entries()) {
        if (index < startStep) continue;
        const pending = step();
        if (!pending) continue;
        await pending;
        if (index !== restoreStep) appStore.startStep = index + 1;
      }
    } catch (error) {
      const code = stepCodeOf(error);
      if (code === 0) hostApp.exitApp();
      else if (code === 3 || code === 4) onFail();
      return { exiting: code === 0 };
    }
    onSuccess();
    return { exiting: false };
  };
  return run();
}
