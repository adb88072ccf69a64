import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { isShopRouteHidden } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { goodsTabs, serviceTabs, visibleSource } from './orderKinds';
import { ShopOrderList } from './ShopOrderList';
import { useOrderLists } from './useOrderLists';

interface Props {
  route: { params?: { tab?: number } };
}

export default (props: Props) => <OrderTabs {...props} />;
export const ShopServiceListPage = (props: Props) => <OrderTabs {...props} isService />;

/** The orders of goods, or of services at home, in a list for each state with its count. */
const OrderTabs = observer(function OrderTabs({ route, isService = false }: Props & { isService?: boolean }) {
  const tabs = isService ? serviceTabs : goodsTabs;
  const [tab, setTab] = useState(Number(route.params?.tab ?? 0));
  // The rights tell goods apart, not services.
  const source_type = isService ? '' : visibleSource(isShopRouteHidden);
  const filters = useMemo(
    () => tabs.map(({ status, category }) => ({ status, category, source_type, is_home_service: isService ? 1 : 0 }) as const),
    [tabs, source_type, isService],
  );
  const { store, run, dialogs } = useOrderLists(filters);
  const titles = tabs.map(({ title }, index) => `${title}(${store.counts[index]})`);
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="订单管理" containerStyle={styles.header} />
      <TabPager
        lazy
        tabs={titles}
        page={tab}
        onPage={setTab}
        renderTabBar={() => (
          <LinedTabBar
            isBold
            stopPosition="left"
            activeColor={colors.font}
            inactiveColor={colors.content}
            tabs={titles}
            active={tab}
            onChange={setTab}
          />
        )}
        renderPage={index => <ShopOrderList store={store} index={index} onAction={run} />}
      />
      {dialogs}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
