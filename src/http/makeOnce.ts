import { merchantSession } from '~/core/merchantSession';
import { emptyAtSignIn } from '~/core/nextUser';
import { topScreen } from '~/core/useScreen';
import { openDialog } from '~/feedback/openDialog';
import { underLoading } from '~/feedback/underLoading';
import { pause } from '~/utils/pause';
import { hasNoAnswer } from './hasNoAnswer';
import { workLeft } from './workLeft';

/** Something that costs money and must not be made twice: an order, a withdrawal, a published task. */
export interface Creation<Made> {
  /** Of each name only one can be unsure at a time. */
  name: string;
  /** All that the user has chosen or typed for it. */
  request: unknown;
  send: () => Promise<Made>;
  /** Whether the server may hold something like it. A yes only asks the user, so it may be coarse. */
  mayExist: () => Promise<boolean>;
  /** Opens the list in which the user sees whether it was made. */
  showAll: () => void;
  /** Runs before the request is sent again, and stops that by rejecting: a price may have changed. */
  beforeRepeat?: () => Promise<unknown>;
  isMerchants?: boolean;
}

interface Note {
  request: string;
  isMerchants?: boolean;
  sentAt: number;
  /** The answer, if it is still on its way: a lost connection takes the screen away, and its locks. */
  answer?: Promise<unknown>;
  failure?: unknown;
  /** The user was told to look, and decides by pressing again. */
  isAskedAbout?: boolean;
}

/** Creations whose end isn't known. They outlive their screens, and end with an answer, the user's decision or the session. */
const notes = new Map<string, Note>();
emptyAtSignIn(() => notes.clear());
merchantSession.onChange(() => {
  for (const [name, { isMerchants }] of notes) if (isMerchants) notes.delete(name);
});

/**
 * Sends a creation. When its answer gets lost, nobody knows whether it was made: the next press sends again only if the
 * server holds nothing like it, and otherwise asks the user to look first.
 */
export async function makeOnce<Made>(creation: Creation<Made>): Promise<Made> {
  const note = notes.get(creation.name);
  const earlier = note && (await underLoading(settle(creation, note)));
  return earlier ? (earlier.value as Made) : send(creation);
}

/** The user is asked in a dialog, so there is nothing more to say. */
export const isAsked = (error: unknown) => (error as { isAsked?: boolean } | undefined)?.isAsked === true;

async function send<Made>({ name, request, isMerchants, send }: Creation<Made>) {
  const answer = send();
  const note: Note = { request: JSON.stringify(request), isMerchants, sentAt: Date.now(), answer };
  notes.set(name, note);
  try {
    const made = await answer;
    forget(name, note);
    return made;
  } catch (error) {
    note.answer = undefined;
    note.failure = error;
    if (!hasNoAnswer(error)) forget(name, note);
    throw error;
  }
}

function forget(name: string, note: Note) {
  if (notes.get(name) === note) notes.delete(name);
}

/** Fulfils with what the same request has made meanwhile, or with nothing when the creation may be sent. */
async function settle({ name, request, mayExist, showAll, beforeRepeat }: Creation<unknown>, note: Note) {
  const screen = topScreen();
  const stopIfLeft = () => {
    if (!screen.isOnTop()) throw { message: '' };
  };
  const answered = await note.answer?.then(
    value => ({ value }),
    () => undefined,
  );
  if (answered && note.request === JSON.stringify(request)) return answered;
  if (notes.get(name) === note && !note.isAskedAbout) {
    const rest = workLeft(note.sentAt, note.failure);
    if (rest > 0) await pause(rest);
    stopIfLeft();
    const isLikely = await mayExist();
    stopIfLeft();
    if (isLikely) {
      note.isAskedAbout = true;
      // The busy overlay lies above it until the press has ended.
      openDialog.confirm({
        contentText: '上次提交可能已成功，请先核对',
        cancelText: '取消',
        confirmText: '去核对',
        confirmPress: showAll,
      });
      throw { message: '', isAsked: true };
    }
  }
  await beforeRepeat?.();
  stopIfLeft();
  return undefined;
}
