/*
 * Holds the app's environment mode, "dev" until setMode changes it; the three flags are computed
 * from it, so they can't contradict each other.
 */
import { makeAutoObservable } from 'mobx';

export type EnvironmentMode = 'dev' | 'test' | 'prod';

class ConfigStore {
  mode: EnvironmentMode = 'dev';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get isDev() {
    return this.mode === 'dev';
  }

  get isTest() {
    return this.mode === 'test';
  }

  get isProd() {
    return this.mode === 'prod';
  }

  setMode(mode: EnvironmentMode) {
    this.mode = mode;
    return mode;
  }
}

export const configStore = new ConfigStore();
