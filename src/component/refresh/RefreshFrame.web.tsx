/*
 * Puts children into PullDown only when onRefresh is given; a null or undefined refreshing counts
 * as false.
 */
import { PullDown } from './PullDown';
import type { RefreshFrameProps } from './RefreshFrame';

export const RefreshFrame = ({ refreshing, onRefresh, children }: RefreshFrameProps) =>
  onRefresh ? (
    <PullDown refreshing={Boolean(refreshing)} onRefresh={onRefresh}>
      {children}
    </PullDown>
  ) : (
    children
  );
