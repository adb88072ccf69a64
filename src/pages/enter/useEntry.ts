import { useState } from 'react';
import { useComeBack } from '~/core/useComeBack';
import { enterModal } from '~/stores/enterModal';

/**
 * The entry that the caller's form belongs to. It is the current one again when the user comes back from a shop of the other
 * kind, and nothing is loaded that would replace what was typed.
 */
export function useEntry() {
  const [entry] = useState(() => ({ subjectType: enterModal.subjectType, entertype: enterModal.entertype }));
  useComeBack(() => {
    enterModal.subjectChange(entry.subjectType);
    enterModal.typeChange(entry.entertype);
  });
  return entry;
}
