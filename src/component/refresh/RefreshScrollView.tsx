import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native';
import { colors } from '~/theme/colors';
import { RefreshFrame } from './RefreshFrame';

interface RefreshScrollViewProps extends ScrollViewProps {
  refreshing: boolean;
  onRefresh: () => void;
}

/** A page that reloads when it is pulled down. */
export function RefreshScrollView({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) {
  const control = (
    <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.deepMainColor]} tintColor={colors.deepMainColor} />
  );
  return (
    <RefreshFrame refreshing={refreshing} onRefresh={onRefresh}>
      <ScrollView {...rest} refreshControl={control} />
    </RefreshFrame>
  );
}
