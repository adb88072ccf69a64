import { newUser, type User } from './user';

export interface Failure {
  path: string;
  status?: number;
  code?: number;
  message?: string | Record<string, string>;
  delay?: number;
  drop?: boolean;
  times: number;
}

export const testMobile = '13800000000';

/** All that the servers remember while they run. */
export class State {
  users = new Map<string, User>([[testMobile, newUser(1, testMobile)]]);
  /** Mobile number by session token. The development tokens are always valid. */
  sessions = new Map<string, string>([['sandbox-token', testMobile]]);
  merchantSessions = new Map<string, string>([['sandbox-shop-token', testMobile]]);
  uploads: { type: string; bytes: Uint8Array<ArrayBuffer> }[] = [];

  encrypt = false;
  failures: Failure[] = [];
  /** Laid over the answer of /config/index. */
  config: Record<string, unknown> = {};
  /** Takes the place of the answer of /template/detail. */
  tabs: unknown[] | undefined;

  reset() {
    Object.assign(this, new State());
  }

  userOf(token: string): User | undefined {
    return this.users.get(this.sessions.get(token) ?? '');
  }

  merchantOf(token: string): User | undefined {
    return this.users.get(this.merchantSessions.get(token) ?? '');
  }

  /** The account of a mobile number; a new number gets one. */
  account(mobile: string): User {
    const known = this.users.get(mobile);
    if (known) return known;
    const user = newUser(this.users.size + 1, mobile);
    this.users.set(mobile, user);
    return user;
  }

  takeFailure(path: string): Failure | undefined {
    const failure = this.failures.find(item => item.path === path && item.times > 0);
    if (failure) failure.times -= 1;
    return failure;
  }
}
