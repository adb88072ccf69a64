/*
 * Adds the two refresh props to those of a ScrollView.
 */
import type { ScrollViewProps } from 'react-native';

export interface RefreshScrollViewProps extends ScrollViewProps {
  refreshing: boolean;
  onRefresh: () => void;
}
