/*
 * Takes payment for a task by passing server-issued payment data to Alipay or WeChat. The page's
 * button asks the server for that data with the task's id and the chosen method, raises the
 * handed-off flag and opens the other app. While the flag is up, the payment-return hook has a
 * check that reads the task again. The server's is_pay decides the outcome, and a paid task
 * replaces this page with the success page.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { usePrompt } from '~/component/forms/usePrompt';
import { Image } from '~/component/image/Image';
import { handToWeChat } from '~/component/payment/payMethods';
import { usePaymentReturn } from '~/component/payment/usePaymentReturn';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { useBackKey } from '~/feedback/useBackKey';
import { payBridge } from '~/native/payBridge';
import type { WxPayAnswer } from '~/services/otoOrderApi';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { demandTasksChanged } from '~/utils/appEvents';
import type { Amount } from '~/utils/money';
import { fromJson, recordOf } from '~/utils/replies';
import { taskOrderService } from './taskOrderService';

interface DemandPaymentParams {
  id: number | string;
  /** Shown only. */
  amount: Exclude<Amount, object>;
}

/**
 * The rows appear in this order. The const assertion keeps each method as the literal 2 or 1,
 * which setMethod needs; a plain number would not fit its type.
 */
const methods = [
  { method: 2, name: '支付宝', icon: Images.o2o_alipay },
  { method: 1, name: '微信', icon: Images.o2o_wxpay },
] as const;

/** Pays for one task in another app. */
export default function DemandPayment({ route }: ScreenProps<{ DemandPayment: DemandPaymentParams }, 'DemandPayment'>) {
  const { id, amount } = route.params;
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const { ask, prompt } = usePrompt();
  const [pay_method, setMethod] = useState<1 | 2>(2);
  const [isHandedOff, setHandedOff] = useState(false);
  useBackKey(() => true);

  // The check changes nothing itself. It answers undefined while the task is unpaid, and otherwise
  // a function that lowers the flag, announces the change and moves on, provided this page is
  // still on top.
  usePaymentReturn(isHandedOff, async () => {
    const { is_pay } = await taskOrderService.taskDetail({ id });
    if (!is_pay) return undefined;
    return () => {
      setHandedOff(false);
      demandTasksChanged();
      if (screen.isOnTop()) screen.replace('DemandSuccess');
    };
  });

  const send = async () => {
    try {
      const { pay_param } = await taskOrderService.taskPay({ id, pay_method });
      if (!pay_param || !screen.isOnTop()) return;
      // The flag goes up before the other app opens, so that the return check is already asked for
      // when the user comes back.
      setHandedOff(true);
      // Alipay gets the text as it came and its callback is left empty, since is_pay settles the
      // result. WeChat's data is JSON and has to be parsed into a record first.
      if (pay_method === 2) payBridge.alipay(pay_param, () => {});
      else handToWeChat(recordOf<WxPayAnswer>(fromJson(pay_param)));
    } catch (error) {
      Toast.errorHandle(error);
    }
  };
  // An answer can take longer than the guard.
  const pay = usePressGuard(2000, () => void runOnce(send));
  // The roles are turned round here: the cancel button closes the page, and the sure button has no
  // handler because it means staying to pay.
  const leave = () =>
    ask({
      title: '确认要离开？',
      text: '您的充值金额还未完成支付，请尽快支付。',
      cannelText: '确认取消',
      sureText: '继续支付',
      onCannel: () => screen.close(),
    });
  return (
    <FormPage title="确认支付" onBack={leave} button={{ text: `￥${amount}\u2003确认支付`, onPress: pay }} foot={prompt}>
      <FormSection>
        {methods.map(({ method, name, icon }) => (
          <Touchable
            key={method}
            accessibilityRole="radio"
            accessibilityLabel={name}
            aria-checked={method === pay_method}
            onPress={() => setMethod(method)}
            containerStyle={styles.row}
          >
            <Image source={icon} style={styles.icon} />
            <Text style={styles.name}>{name}</Text>
            <Image source={method === pay_method ? Images.oto_chosen : Images.ziying_unselected} style={styles.mark} />
          </Touchable>
        ))}
      </FormSection>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  row: { height: 54, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 24, height: 24 },
  name: { flex: 1, marginLeft: 10 },
  mark: { width: 18, height: 18 },
});
