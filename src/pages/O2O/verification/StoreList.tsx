/*
 * Draws a header titled 门店列表 above an otherwise empty page, under a translucent status bar with
 * dark content; it takes no params and holds no state.
 */
import { StatusBar, StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';

export default function StoreList() {
  return (
    <SafeAreaView>
      <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" hidden={false} />
      <Header title="门店列表" color={colors.font} containerStyle={styles.header} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
