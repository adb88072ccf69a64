import { StyleSheet, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { openMerchantCentre } from '~/pages/O2O/openMerchantCentre';
import { ShopFunctionMenu } from '~/pages/shop/settings/ShopFunctionMenu';

/** The merchants' side of the app. Password logins: any name and a123456; "staff" and "finance" have few rights. */
export default function BackOffice() {
  return (
    <View>
      <ListItem title="商家中心" onPress={() => openMerchantCentre(false)} />
      <ListItem title="商家中心（已有店铺）" onPress={() => openMerchantCentre(true)} />
      <View style={styles.menu}>
        <ShopFunctionMenu />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ menu: { padding: 20, alignItems: 'flex-end' } });
