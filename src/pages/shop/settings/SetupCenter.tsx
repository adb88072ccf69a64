/*
 * Shows the signed-in account and offers the way to a new password. The account is asked for once
 * on mount, and one state both holds the outcome and picks the view: undefined draws the loading
 * view, a record draws the rows. The password row depends on the shop's hidden routes and not on
 * what the account holds.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { kitPhoneHelper } from '~/native/kitPhoneHelper';
import { isShopRouteHidden } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { ShopGoodsFormRow } from '../form/ShopGoodsFormRow';
import { noAccount, type ShopAccount, shopAccountService } from './shopAccountService';

/** The account that is signed in to the back-office. */
export default observer(function SetupCenter() {
  const [account, setAccount] = useState<ShopAccount>();
  useEffect(() => {
    const tell = failureTeller();
    // A failure stores noAccount as well. It is an object and so truthy, which ends the loading
    // view and leaves the rows with empty texts; with the state left undefined the loading would
    // go on for good.
    shopAccountService.roleInfo().then(setAccount, error => {
      tell(error);
      setAccount(noAccount);
    });
  }, []);
  // With the route hidden, the password row is still drawn but loses its icon and its press
  // handler.
  const mayChange = !isShopRouteHidden('DataAccount');
  const changePassword = () => navigationService.goToRoute('ModifyPassword', { mobile: account?.mobile });
  return (
    <SafeAreaView>
      <ShopHeader title="设置中心" containerStyle={styles.white} />
      {account ? (
        <>
          <View style={styles.block}>
            <ShopGoodsFormRow title="手机号" content={kitPhoneHelper.dataDesensitization(account.mobile)} />
            <ShopGoodsFormRow title="账号角色" content={account.role} rowStyle={styles.last} />
          </View>
          <View style={styles.block}>
            <ShopGoodsFormRow
              title="修改密码"
              rightIcon={mayChange}
              rightOnPress={mayChange ? changePassword : undefined}
              rowStyle={styles.last}
            />
          </View>
        </>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  block: { marginTop: 10, paddingHorizontal: 16, backgroundColor: colors.elbg },
  last: { borderBottomWidth: 0 },
});
