/*
 * Loads a task by the id in the route, shows its text, time and reward, and lets the user take it
 * on. The button first asks for confirmation; confirming sends the order under a lock. Success
 * ends in a toast and closes the screen, while a failure is shown and leaves the screen open.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { tellOfChange } from '~/http/tellOfChange';
import { otoShopApi } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { reviewTime } from '../review/ReviewEntry';

/** One thing that a shop looks for, to take on. */
export default function TaskScreen({ route }: ScreenProps<{ ShopTaskDetail: { id: number | string } }, 'ShopTaskDetail'>) {
  const task_id = route.params.id;
  const screen = useScreen();
  // `task` can be undefined while the record is on its way, hence the `task?.` below: the headings
  // and the button are drawn at once, the values later.
  const [task] = useRecordOrLeave(() => otoShopApi.getShopTaskDetail({ task_id }));
  const runOnce = useAsyncLock();

  const accept = async () => {
    try {
      // The event goes along as a callback, so tellOfChange decides when it fires. A rejection
      // here skips both the toast and the closing.
      await tellOfChange(otoShopApi.shopTaskOrdersAdd({ task_id }), () => appEvents.emit('shopNeedsListRefresh', {}));
      Toast.show('接单成功');
      screen.close();
    } catch (error) {
      Toast.errorHandle(error);
    }
  };
  // The lock covers the order, not the question. `void` may drop the promise because `accept`
  // catches its own errors.
  const ask = () => systemAlert('', '是否确定接单？', [{ text: '取消' }, { text: '确定', onPress: () => void runOnce(accept) }]);

  // `content` ends up inside a Text, so a caller that passes elements should pass nested Text, as
  // the reward does to style its amount.
  const part = (title: string, content: ReactNode) => (
    <View style={styles.part}>
      <Text style={styles.label}>{title}</Text>
      <Text style={styles.text}>{content}</Text>
    </View>
  );
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="任务详情" containerStyle={styles.header} />
      <ScrollView style={styles.page}>
        <Text style={styles.title}>{task?.title}</Text>
        {part('需求内容', task?.content)}
        {part('发布时间', reviewTime(task?.updated_at))}
        {part(
          '任务奖金',
          <Text>
            奖金金额：<Text style={styles.amount}>{task?.amount}</Text>元
          </Text>,
        )}
      </ScrollView>
      <Touchable accessibilityRole="button" onPress={ask} containerStyle={styles.button}>
        <Text style={styles.buttonText}>我要接单</Text>
      </Touchable>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  page: { flex: 1, paddingHorizontal: 14 },
  title: {
    minHeight: 50,
    paddingVertical: 14,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.lineTip,
    fontSize: 17,
    fontWeight: 'bold',
  },
  part: { marginTop: 16 },
  label: { fontSize: 15, fontWeight: 'bold' },
  text: { marginTop: 8, fontSize: 14, lineHeight: 22, color: colors.textColor66 },
  amount: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
  button: { height: 45, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
  buttonText: { fontSize: 16, color: '#fff' },
});
