/*
 * Sends a fixed nested record to the server's signature check at the press of a button. Neither
 * the answer nor a failure is shown here, so the outcome has to be read from the request itself.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { configApi } from '~/services/configApi';
import { gStyle } from '~/theme/gStyle';
import { px2dp } from '~/theme/px2dp';

/** Nested on purpose: the server checks the signature over records and lists. */
const sample = { name: '签名', filter: { ids: [3, 1, 2], open: true }, list: [10, 20] };

export default function SignatureTest() {
  return (
    <View style={[styles.page, gStyle.vhCenter]}>
      <Button text="测试签名" style={styles.button} onPress={() => void configApi.TestVerify(sample).catch(() => {})} />
    </View>
  );
}

const styles = StyleSheet.create(px2dp({ page: { flex: 1 }, button: { paddingHorizontal: 60 } }));
