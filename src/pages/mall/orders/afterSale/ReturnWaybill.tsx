import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { OptionRow } from '~/component/orders/OptionRow';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { ExpressCompany } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { zyOrderStore } from '../zyOrderStore';

/** Says which parcel brings the goods back. */
export default function ReturnWaybill({ route }: ScreenProps<{ LogisticsChoose: { refund_id: number | string } }, 'LogisticsChoose'>) {
  const { isOnTop } = useScreen();
  const runOnce = useAsyncLock();
  const [company, setCompany] = useState<Pick<ExpressCompany, 'type' | 'title'>>();
  const [number, setNumber] = useState('');
  useEffect(() => appEvents.on('updateWuliuCompany', setCompany), []);

  const submit = async () => {
    if (!company) return Toast.show('请选择物流公司');
    if (!number) return Toast.show('请填写物流单号');
    const request = { refund_id: route.params.refund_id, express_type: company.type, express_code: number };
    if ((await zyOrderStore.submitRefundExpress(request)) && isOnTop()) navigationService.openScreen('MyZYOrderPage');
  };
  return (
    <SafeAreaView>
      <Header
        title="售后服务"
        containerStyle={styles.header}
        rightComponent={
          <Touchable accessibilityRole="button" onPress={() => runOnce(submit)} containerStyle={styles.submit}>
            <Text style={styles.submitText}>提交</Text>
          </Touchable>
        }
      />
      <OptionRow
        title={company?.title ?? '选择退货物流公司'}
        titleColor={colors.content}
        height={45}
        itemClick={() => navigationService.goToRoute('ZYwuliuCompany')}
      />
      <View style={styles.field}>
        <TextInput
          value={number}
          onChangeText={setNumber}
          placeholder="填写退货物流单号"
          placeholderTextColor={colors.content}
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={styles.input}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    field: { height: 90, marginHorizontal: 20, marginTop: 20, paddingHorizontal: 24, borderRadius: 12, backgroundColor: colors.elbg },
    submit: { margin: px2dp._not(-12), padding: px2dp._not(12) },
  }),
  header: { backgroundColor: colors.elbg },
  submitText: { fontSize: 14, color: colors.theme },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 14, color: colors.title },
});
