import { merchantSession } from '~/core/merchantSession';
import { emptyAtSignIn } from '~/core/nextUser';
import { topScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { idOf } from '~/utils/idOf';
import { hasNoAnswer } from './hasNoAnswer';
import { tellOfChange } from './tellOfChange';
import type { ApiError } from './types';

/** Something that must not be made twice: an order, a payment, a withdrawal, a published task. */
export interface Creation<Made> {
  /** Of each name only one can be unsure at a time. */
  name: string;
  /** All that the user has chosen or typed for it. */
  request: unknown;
  send: () => Promise<Made>;
  /** What the server holds now of just this request and didn't hold when the screen opened (`sinceNow`). Undefined: nobody can tell. */
  find: () => Promise<Made[] | undefined>;
  /** Opens the list in which the user sees whether it was made. */
  showAll: () => void;
  /** Reloads what shows it, however it ends. */
  tell?: () => unknown;
  /** Runs before the request is sent again, and stops that by rejecting: a price may have changed. */
  beforeRepeat?: () => Promise<unknown>;
  isMerchants?: boolean;
}

interface Note {
  creation: Creation<unknown>;
  sentAt: number;
  /** The answer, if it is still on its way: a lost connection takes the screen away, and its locks. */
  answer?: Promise<unknown>;
  failure?: unknown;
}

/** Creations whose end isn't known. They outlive their screens, and end with an answer, the user's decision or the session. */
const notes = new Map<string, Note>();
emptyAtSignIn(() => notes.clear());
merchantSession.onChange(() => {
  for (const [name, { creation }] of notes) if (creation.isMerchants) notes.delete(name);
});

/** A request that timed out is not repeated earlier: the server may carry it out late. */
export const longestWork = 10_000;

/** How long the server may still be at work on a request that failed. */
export const workLeft = (sentAt: number, error: unknown) =>
  (error as ApiError | undefined)?.mayStillRun ? Math.max(0, sentAt + longestWork - Date.now()) : 0;

export const pause = (time: number) => new Promise(done => setTimeout(done, time));

/**
 * Sends a creation. When the answer gets lost, nobody knows whether it was made; the next press looks that up first. Found:
 * goes on with it as if it had just been answered. Not found: sends again. In doubt: shows the list and lets the user decide.
 */
export async function makeOnce<Made>(creation: Creation<Made>): Promise<Made> {
  const { name, beforeRepeat, tell = () => {} } = creation;
  const note = notes.get(name);
  if (note) {
    const made = await lookUp(name, note, creation.request);
    if (made) {
      tell();
      return made.value as Made;
    }
    await beforeRepeat?.();
  }
  return tellOfChange(send(creation), tell);
}

async function send<Made>(creation: Creation<Made>) {
  const answer = creation.send();
  const note: Note = { creation, sentAt: Date.now(), answer };
  notes.set(creation.name, note);
  try {
    const made = await answer;
    forget(creation.name, note);
    return made;
  } catch (error) {
    note.answer = undefined;
    note.failure = error;
    if (!hasNoAnswer(error)) forget(creation.name, note);
    throw error;
  }
}

function forget(name: string, note: Note) {
  if (notes.get(name) === note) notes.delete(name);
}

/** What an earlier creation has made; nothing when it made nothing. In doubt it rejects. */
async function lookUp(name: string, note: Note, request: unknown): Promise<{ value: unknown } | undefined> {
  const { creation, sentAt } = note;
  const screen = topScreen();
  const isSame = JSON.stringify(creation.request) === JSON.stringify(request);
  const answered = await note.answer?.then(
    value => ({ value }),
    () => undefined,
  );
  if (answered && isSame) return answered;
  if (notes.get(name) !== note) return undefined;

  let found = await creation.find();
  const rest = workLeft(sentAt, note.failure);
  if (!found?.length && rest > 0 && screen.isOnTop()) {
    await pause(rest);
    found = await creation.find();
  }
  if (found?.length === 1 && isSame) {
    forget(name, note);
    return { value: found[0] };
  }
  // Whoever has left meanwhile decides at the next press.
  if (!screen.isOnTop()) throw { message: '' };
  forget(name, note);
  return found?.length === 0 ? undefined : letUserDecide(creation.showAll);
}

/** More may have been made than the user wants. */
export function letUserDecide(showAll: () => void): never {
  showAll();
  Toast.show('上次提交可能已成功，请先核对');
  throw { message: '' };
}

/**
 * Reads a list while a screen opens. What it returns finds the rows that have come since and that fit; undefined when the
 * first reading failed. `keyOf` tells them by something other than their `id`.
 */
export function sinceNow<Row>(read: () => Promise<Row[]>, keyOf: (row: Row) => unknown = idOf) {
  const known = read().then(
    rows => new Set(rows.map(row => String(keyOf(row)))),
    () => undefined,
  );
  return async (fits: (row: Row) => boolean): Promise<Row[] | undefined> => {
    const ids = await known;
    return ids && (await read()).filter(row => !ids.has(String(keyOf(row))) && fits(row));
  };
}
