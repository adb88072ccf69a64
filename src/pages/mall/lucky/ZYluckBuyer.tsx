/*
 * Lists the winners of a period in full. It loads nothing itself: the buyers come with the route,
 * and if it is opened without them, LuckyResult receives undefined and decides what to show.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { LuckyResult } from '~/component/lucky/LuckyResult';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import type { LuckyUser } from '~/services/luckyApi';
import { colors } from '~/theme/colors';

/** All who have got the goods of a lucky group-buy. */
export default function ZYluckBuyer({ route }: ScreenProps<{ ZYluckBuyer: { buyers?: LuckyUser[] } | undefined }, 'ZYluckBuyer'>) {
  return (
    <SafeAreaView>
      <Header title="中奖用户" containerStyle={styles.white} />
      <ScrollView>
        <LuckyResult buyers={route.params?.buyers} showAll />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ white: { backgroundColor: colors.elbg } });
