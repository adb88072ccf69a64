import { useCallback, useRef } from 'react';
import { OkModal, type OkModalOptions, type OkModalRef } from '../modals/OkModal';

/** A question with two answers. The screen draws `prompt`. */
export function usePrompt() {
  const modal = useRef<OkModalRef>(null);
  const ask = useCallback((options: OkModalOptions) => modal.current?.show({ cannelText: '取消', sureText: '确认', ...options }), []);
  return { ask, prompt: <OkModal ref={modal} /> };
}
