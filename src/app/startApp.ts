import { appStore } from '~/core/appStore';
import { leaveApp } from './leaveApp';
import { runStartupSteps } from './runStartupSteps';

const succeed = () => appStore.changeLoadConf({ init: true, error: false });
const fail = () => appStore.changeLoadConf({ init: true, error: true });

async function run() {
  const end = await runStartupSteps(appStore.startStep, succeed, fail);
  if (end?.exiting) leaveApp(startApp);
  // A failure that no step foresaw must not leave the loading animation up for ever.
  else if (!appStore.loadConf.init) fail();
}

let running: Promise<void> | undefined;

/**
 * Starts the app, or resumes a start that failed. A side request that loses the network shows the error page while the
 * steps still run: a refresh then waits for them in place of running them twice.
 */
export function startApp() {
  running ??= run().finally(() => {
    running = undefined;
  });
  return running;
}
