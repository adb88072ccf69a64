/*
 * Lets the merchant see and change the cancel time for untaken orders in a bottom sheet. The outer
 * part owns saving and closing; the sheet inside loads the stored time, lays the typed digits over
 * it and hands the merged pair up. After a successful save the sheet is closed first and the toast
 * follows.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CleanInput } from '~/component/forms/CleanInput';
import { noop } from '~/config/constants';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { SheetBar } from './SheetBar';
import { type OrderTakingTime, shopCategoryService } from './shopCategoryService';

interface OrderTakingSettingProps {
  show: boolean;
  close: () => void;
}

/** After how long an order that nobody has taken is cancelled. */
export function OrderTakingSetting({ show, close }: OrderTakingSettingProps) {
  const answer = useAnswer();
  const save = (time: OrderTakingTime) =>
    void answer(async () => {
      // A rejected save stops here, so the sheet isn't closed and no success is shown.
      await shopCategoryService.setShopCategory(time);
      close();
      setTimeout(() => Toast.show('设置成功'), 300);
    });
  return (
    <ModalLayer visible={show} dim="rgba(0,0,0,0.3)" align="bottom" onBackdrop={close} onBack={close}>
      <Sheet onCancel={close} onSave={save} />
    </ModalLayer>
  );
}

interface SheetProps {
  onCancel: () => void;
  onSave: (time: OrderTakingTime) => void;
}

/** Starts anew at each opening. */
function Sheet({ onCancel, onSave }: SheetProps) {
  const [stored, setStored] = useState<OrderTakingTime>({ hour: '', minute: '' });
  const [typed, setTyped] = useState<Partial<OrderTakingTime>>({});
  // A failed read is ignored and leaves both fields blank, so the merchant can still type a time.
  useEffect(() => void shopCategoryService.getShopCategory().then(setStored, noop), []);

  // Typed text wins field by field, even when the reply arrives later: stored 2 and 30 with a
  // typed hour 5 give 5 and 30. A field that was cleared holds an empty string, which ?? keeps, so
  // the stored value doesn't jump back.
  const time = { hour: String(typed.hour ?? stored.hour), minute: String(typed.minute ?? stored.minute) };
  const save = () => {
    // Both values are strings by now, so a stored or typed 0 passes and only a blank field is
    // refused.
    if (!time.hour || !time.minute) return Toast.show('请输入时间');
    Keyboard.dismiss();
    onSave(time);
  };
  const field = (name: keyof OrderTakingTime, label: string) => (
    <CleanInput
      allowFontScaling={false}
      accessibilityLabel={label}
      keyboardType="numeric"
      maxLength={2}
      value={time[name]}
      clean={text => text.replace(/\D/g, '')}
      onChangeText={text => setTyped(before => ({ ...before, [name]: text }))}
      style={styles.field}
    />
  );
  return (
    <View style={styles.sheet}>
      <SheetBar title="接单设置" confirmText="保存" onCancel={onCancel} onConfirm={save} />
      <View style={styles.body}>
        <View style={styles.line}>
          <Text style={styles.text}>当服务订单超过</Text>
          {field('hour', '时')}
          <Text style={styles.text}>时</Text>
          {field('minute', '分')}
          <Text style={styles.text}>分</Text>
        </View>
        <Text style={styles.text}>时订单自动取消。</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.elbg },
  body: { paddingHorizontal: 15, paddingTop: 24, paddingBottom: 60 },
  line: { marginBottom: 16, flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 15 },
  field: {
    width: 48,
    height: 34,
    marginHorizontal: 8,
    padding: 0,
    borderWidth: 1,
    borderColor: colors.lineColor,
    borderRadius: 4,
    fontSize: 15,
    textAlign: 'center',
    color: colors.font,
  },
});
