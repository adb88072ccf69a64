import type { ReactNode } from 'react';

export interface MovingProps {
  /** Milliseconds of a round. */
  duration: number;
  /** What moves, and where it is at a time from 0 to 1. */
  curve: (time: number) => Partial<Record<'opacity' | 'translateY' | 'rotate' | 'scale' | 'scaleX' | 'scaleY', number>>;
  children: ReactNode;
}

export const samples = Array.from({ length: 33 }, (_, index) => index / 32);
