/*
 * Lists the settings of the back-office as rows, with a log-out button below. Two rows navigate
 * directly; switching shops and logging out go through hooks that ask the server first and
 * navigate only after it has answered. The result of the shop switch is not needed here, since no
 * state depends on it.
 */
import { StyleSheet } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { FormPage } from '~/component/forms/FormPage';
import { ListItem } from '~/component/rows/ListItem';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { useLogOut, useShopSwitch } from './useAccountActions';

export default function ShopSetting() {
  const logOut = useLogOut();
  const switchShop = useShopSwitch();
  return (
    <FormPage title="设置中心">
      <ListItem title="语音播报" top={20} onPress={() => navigationService.goToRoute('VoiceBroadcast')} />
      <ListItem title="账号管理" onPress={() => navigationService.goToRoute('SetupCenter')} />
      <ListItem title="切换店铺" onPress={switchShop} />
      <Button text="退出登录" onPress={logOut} style={styles.logOut} textStyle={styles.logOutText} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  logOut: { marginTop: 30, marginHorizontal: 20, borderRadius: 22, backgroundColor: colors.elbg },
  logOutText: { color: colors.theme },
});
