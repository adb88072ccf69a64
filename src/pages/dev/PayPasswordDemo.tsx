/*
 * Opens the payment password dialog from a tappable text, to look at it by itself. Whatever is
 * entered goes to `noop` and is dropped.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PayPasswordModal } from '~/component/modals/PayPasswordModal';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { gStyle } from '~/theme/gStyle';
import { Text } from '~/theme/Text';

export default function PayPasswordDemo() {
  // `onHide` is the one place that sets this back to false; completing the input doesn't close the
  // dialog from here.
  const [visible, setVisible] = useState(false);
  return (
    <SafeAreaView>
      <Header title="支付密码框" />
      <View style={[styles.page, gStyle.vhCenter]}>
        <Text onPress={() => setVisible(true)}>11111</Text>
      </View>
      <PayPasswordModal visible={visible} title="请输入支付密码" onComplete={noop} onHide={() => setVisible(false)} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
