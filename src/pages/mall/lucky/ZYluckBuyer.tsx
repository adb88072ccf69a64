import { ScrollView, StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { LuckyResult } from './LuckyResult';
import type { LuckyUser } from './luckyApi';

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
