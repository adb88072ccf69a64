import type { ReactNode } from 'react';

export interface SwipeGuardProps {
  /** The pager, told whether a swipe may turn its pages. */
  children: (maySwipe: boolean) => ReactNode;
}

/** On phones a carousel or strip inside a page keeps its own swipes; in a browser this frame sees to it. */
export const SwipeGuard = ({ children }: SwipeGuardProps) => children(true);
