import type { ReactNode } from 'react';

export interface RefreshFrameProps {
  refreshing?: boolean | null;
  onRefresh?: (() => void) | null;
  children: ReactNode;
}

/** Phones' lists reload when they are pulled down; a browser's need this frame around them. */
export const RefreshFrame = ({ children }: RefreshFrameProps) => children;
