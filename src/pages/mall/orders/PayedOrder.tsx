/*
 * Draws the title bar of an order page above a text saying that there is no order. It loads no
 * order itself; pulling down runs whatever useUserRefresh supplies, and flexGrow lets the content
 * fill the scroll view even though it is short.
 */
import { StyleSheet } from 'react-native';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { useUserRefresh } from './useUserRefresh';

/** Where links of the server lead that name no order. */
export default function PayedOrder() {
  return (
    <SafeAreaView>
      <Header title="订单详情" containerStyle={styles.header} />
      <RefreshScrollView {...useUserRefresh()} contentContainerStyle={styles.page}>
        <EmptyView hitText="暂无订单" />
      </RefreshScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg }, page: { flexGrow: 1 } });
