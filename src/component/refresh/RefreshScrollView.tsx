/*
 * Hands the refresh state to RefreshFrame and, except on the web, to a RefreshControl as well; the
 * remaining props go to the ScrollView.
 */
import { Platform, RefreshControl, ScrollView, type ScrollViewProps } from 'react-native';
import { RefreshFrame } from './RefreshFrame';

/**
 * refreshControl is left out because the component sets it itself.
 */
export interface RefreshScrollViewProps extends Omit<ScrollViewProps, 'refreshControl'> {
  refreshing: boolean;
  onRefresh: () => void;
}

/** A page that reloads when it is pulled down. */
export const RefreshScrollView = ({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) => (
  <RefreshFrame refreshing={refreshing} onRefresh={onRefresh}>
    <ScrollView
      {...rest}
      refreshControl={Platform.OS === 'web' ? undefined : <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
    />
  </RefreshFrame>
);
