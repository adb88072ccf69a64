import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';

export interface TriggerHandle {
  show(): void;
  hide(): void;
  /** Turns over. */
  trigger(): void;
}

export interface TriggerComponentProps {
  /** Shown in place of the children. */
  component?: ReactNode;
  children?: ReactNode;
  /** Wins when it changes; between changes the operations rule. */
  isShow?: boolean;
  ref?: Ref<TriggerHandle>;
}

/** Shows or hides its content without a redraw of its owner. */
export function TriggerComponent({ component, children, isShow, ref }: TriggerComponentProps) {
  const [adopted, setAdopted] = useState<boolean>();
  const [shown, setShown] = useState(false);
  if (isShow !== adopted) {
    setAdopted(isShow);
    setShown(isShow === true);
  }
  useImperativeHandle(ref, () => ({ show: () => setShown(true), hide: () => setShown(false), trigger: () => setShown(now => !now) }), []);
  return shown ? (component ?? children) : null;
}
