import { settings } from '~/config/settings';
import type { HostCall, HostControl } from './types';

const keptCalls = 500;

/** Answers that a browser test sets before the app's first script runs. */
const firstAnswers = () => Object.entries((globalThis as { hostAnswers?: Record<string, unknown> }).hostAnswers ?? {});

/**
 * Read once, when the module loads: after `reset` these answers are gone too.
 */
const answers = new Map<string, unknown>(firstAnswers());
const listeners = new Map<string, Set<(payload: never) => void>>();
const calls: HostCall[] = [];

export const hostControl: HostControl = {
  calls,

  callsTo: name => calls.filter(call => call.name === name).map(call => call.args),

  answer(name, value) {
    answers.set(name, value);
  },

  emit(event, payload) {
    // Runs over a copy, so a listener may unsubscribe or add another without changing this round.
    for (const listener of [...(listeners.get(event) ?? [])]) listener(payload as never);
  },

  reset() {
    // Emptied in place, because `hostControl.calls` is this same array.
    calls.length = 0;
    answers.clear();
  },

  call<T>(name: string, args: unknown[], standard: T): T {
    if (!settings.sandbox) return standard;
    calls.push({ name, args });
    if (calls.length > keptCalls) calls.shift();
    // Asks `has`, so that an answer set to undefined still replaces `standard`.
    if (!answers.has(name)) return standard;
    const answer = answers.get(name);
    return (typeof answer === 'function' ? answer(...args) : answer) as T;
  },

  on(event, listener) {
    const own = listeners.get(event) ?? new Set();
    listeners.set(event, own.add(listener));
    return () => void own.delete(listener);
  },
};
