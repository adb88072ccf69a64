/*
 * Wraps a ScrollView in PullDown, which gets the refresh props; the ScrollView gets the rest.
 */
import { ScrollView } from 'react-native';
import { PullDown } from './PullDown';
import type { RefreshScrollViewProps } from './types';

export function RefreshScrollView({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) {
  return (
    <PullDown refreshing={refreshing} onRefresh={onRefresh}>
      <ScrollView {...rest} />
    </PullDown>
  );
}
