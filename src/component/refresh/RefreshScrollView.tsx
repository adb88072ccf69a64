import { RefreshControl, ScrollView } from 'react-native';
import { colors } from '~/theme/colors';
import type { RefreshScrollViewProps } from './types';

/** A page that reloads when it is pulled down. */
export function RefreshScrollView({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) {
  const control = (
    <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.deepMainColor]} tintColor={colors.deepMainColor} />
  );
  return <ScrollView {...rest} refreshControl={control} />;
}
