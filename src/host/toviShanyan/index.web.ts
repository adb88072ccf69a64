import { hostControl } from '~/host/control';
import type { ShanyanAnswer, ToviShanyan } from './types';

/** A browser has no SIM card. Any code but 1000 sends the user to the sign-in by text message. */
const notAvailable: ShanyanAnswer = { code: 1001 };

export const toviShanyan: ToviShanyan = {
  getPhoneInfo: done => done(hostControl.call('toviShanyan.getPhoneInfo', [], notAvailable)),
  openLoginAuth() {
    const answer = hostControl.call('toviShanyan.openLoginAuth', [], notAvailable);
    Promise.resolve().then(() => hostControl.emit('toviShanyan.openAuthLoginResult', answer));
  },
  finishAuthActivity(done) {
    hostControl.call('toviShanyan.finishAuthActivity', [], undefined);
    Promise.resolve().then(done);
  },
  setOnClickPrivacyListener: () => hostControl.call('toviShanyan.setOnClickPrivacyListener', [], undefined),
  on: (event, listener) => hostControl.on(`toviShanyan.${event}`, listener),
};
