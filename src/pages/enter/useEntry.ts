import { useState } from 'react';
import { useComeBack } from '~/core/useComeBack';
import { type EnterSubject, enterModal } from '~/stores/enterModal';

/** Loads nothing: that would replace what was typed into a form. */
function takeBack(subject: EnterSubject, entertype: number) {
  enterModal.subjectChange(subject);
  enterModal.typeChange(entertype);
}

/** The entry that the caller's screen belongs to. It is the current one again when the user comes back from a shop of the other kind. */
export function useEntry(comeBack = takeBack) {
  const [entry] = useState(() => ({ subjectType: enterModal.subjectType, entertype: enterModal.entertype }));
  useComeBack(() => comeBack(entry.subjectType, entry.entertype));
  return entry;
}
