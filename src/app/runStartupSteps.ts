import { noop } from '~/config/constants';
import { appStore, hydrate, StorageKey } from '~/core/appStore';
import { fetchConfig, fetchTabs } from '~/stores/configFetchers';
import { preparePhoneNumber, startWithConsent } from './consent';
import { setupThirdInit } from './setup';

// Begins with the first import and is shared by all runs.
const restored = hydrate(StorageKey, appStore);

async function askConsent() {
  await restored; // it tells whether this is a first run
  if (!appStore.needLeadPage) await startWithConsent();
}

function loadTabs() {
  if (!appStore.needLeadPage) preparePhoneNumber();
  return fetchTabs();
}

/** In this order, each after its code. */
const steps: [number, () => Promise<unknown> | undefined][] = [
  [0, askConsent],
  [1, setupThirdInit],
  [3, fetchConfig],
  [4, loadTabs],
];
const end = 5;

const stepCodeOf = (error: unknown) => (error as { stepCode?: number } | undefined)?.stepCode;

/**
 * Runs the start-up steps from `startStep` on and notes in `appStore` how far they came, so that a later run resumes
 * there. Completes when the run has ended, however it ended; tells whether the app is to be left.
 */
export function runStartupSteps(startStep = 0, onSuccess: () => void = noop, onFail: () => void = noop) {
  if (startStep >= end) return undefined;
  const run = async () => {
    try {
      for (const [code, step] of steps) {
        if (code < startStep) continue;
        const pending = step();
        if (!pending) continue;
        await pending;
        appStore.startStep = code + 1;
      }
    } catch (error) {
      const code = stepCodeOf(error);
      if (code === 3 || code === 4) onFail();
      return { exiting: code === 0 };
    }
    onSuccess();
    return { exiting: false };
  };
  return run();
}
