/*
 * Puts together the service management screen: a header with the order-taking settings, four tabs
 * that each show the services of one audit status, and a button that opens a new application. The
 * tab index is the only link between the tab titles and the statuses.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { OrderTakingSetting } from './OrderTakingSetting';
import { ServiceCategoryList } from './ServiceCategoryList';

/** With their `audit_status`. */
const states = [
  { name: '审核通过', type: 1 },
  { name: '审核中', type: 0 },
  { name: '审核驳回', type: 2 },
  { name: '服务已下架', type: 3 },
];
/**
 * Derived from states so that a title and its audit_status share one index: tab 1 is 审核中 with type
 * 0.
 */
const tabs = states.map(({ name }) => name);

/** The services that the shop offers at the customer's home. */
export default function SeverCatagory() {
  // An index into states, not an audit_status. The fallback for an index outside the list uses ??,
  // because type 0 is a real status and || would turn it into 1.
  const [page, setPage] = useState(0);
  const [isSetting, setSetting] = useState(false);
  return (
    <SafeAreaView>
      <ShopHeader
        title="服务管理"
        containerStyle={styles.white}
        rightComponent={
          <Touchable accessibilityRole="button" onPress={() => setSetting(true)} containerStyle={styles.setting}>
            <Text>接单设置</Text>
          </Touchable>
        }
      />
      <TabPager
        tabs={tabs}
        page={page}
        onPage={setPage}
        swipeEnabled={false}
        animationEnabled={false}
        renderTabBar={() => <LinedTabBar tabs={tabs} active={page} onChange={setPage} />}
        renderPage={index => <ServiceCategoryList type={states[index]?.type ?? 1} />}
      />
      <BottomBar text="申请服务" onPress={() => navigationService.goToRoute('ApplyServer')} />
      <OrderTakingSetting show={isSetting} close={() => setSetting(false)} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  setting: { height: '100%', justifyContent: 'center' },
});
