import { useEffect } from 'react';
import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import { userStore } from '~/stores/userStore';

const pages = {
  钱包: 'walletPage',
  任务钱包: 'TaskWalletPage',
  收益报表: 'ProfitPage',
  我的团队: 'TeamFansPage',
  粉丝订单: 'FansOrderPage',
  支付宝提现: 'WithdrawalPage',
  支付密码: 'ChangPayPage',
};

/** What the personal centre leads to. */
export default function Income() {
  useEffect(() => void userStore.getUserCenter().catch(noop), []);
  return (
    <View>
      {Object.entries(pages).map(([title, route]) => (
        <ListItem key={route} title={title} onPress={() => navigationService.goToRoute(route)} />
      ))}
    </View>
  );
}
