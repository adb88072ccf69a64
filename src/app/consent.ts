import { observable, runInAction, when } from 'mobx';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { setupPermission } from '~/native/permissions';
import { ToviShanyan } from '~/native/ToviShanyan';
import { leaveApp } from './leaveApp';

/** A first run asks the phone for nothing about its user before they agree. Later runs have the consent. */
const consent = observable({ isGiven: false });

export const whenAgreed = (action: () => void) => when(() => consent.isGiven, action);

/** Asks for what the app can't run without. Fails with step code 0 when it is refused. */
export function startWithConsent() {
  runInAction(() => {
    consent.isGiven = true;
  });
  return setupPermission();
}

/** The phone number of the one-tap login is fetched ahead. */
export function preparePhoneNumber() {
  if (!appStore.isLogin && appStore.appConfig.needShanyan) ToviShanyan.getPhoneInfo(noop);
}

/** What a first run has put off. */
export function agree() {
  startWithConsent().then(preparePhoneNumber, () => leaveApp(agree));
}
