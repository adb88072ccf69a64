/*
 * Shows the shop's discount and lets a merchant with the right to do so change it. The page loads
 * one `DiscountForm` and hands it to the two sections, which read `checkBill` and write through
 * `change`, so the form is the only place where edits live. Saving runs from the button through a
 * confirmation, then the check for faults, then the request. Leaving asks first when there are
 * unsaved edits. The sections are observers of their own and draw again when the form's bill is
 * replaced.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { usePrompt } from '~/component/forms/usePrompt';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { datefmt } from '~/utils/format';
import { cutMoney } from '~/utils/money';
import { ShopGoodsFormRow } from '../form/ShopGoodsFormRow';
import type { ValidTime } from './checkBillService';
import { checkBillFault, DiscountForm } from './DiscountForm';
import { weekText } from './weekText';

/** What the shop offers to those who pay a bill there. */
export default observer(function PayDiscountPage() {
  const screen = useScreen();
  const answer = useAnswer();
  const { ask, prompt } = usePrompt();
  // Undefined until both the list and the settings have arrived.
  const [form] = useRecordOrLeave(DiscountForm.open);
  const { payOffer_add, payOffer_edit } = shopStore.permission;
  const isWritable = payOffer_add || payOffer_edit;

  // Serves the header's arrow too. Without a form it closes at once, which it must, since the
  // loading view below doesn't render `prompt` and a question would stay unseen.
  const leave = useLeaveQuestion(() => {
    if (!form?.isEdit) return screen.close();
    const text = '您正在编辑的买单优惠信息还未保存，返回后将不会保存编辑内容';
    ask({ text, sureText: '确定', onSure: () => screen.close() });
  });

  // This return has to come after the hooks above, which must run in the same order on each
  // render.
  if (!form) {
    return (
      <FormPage title="买单优惠" onBack={leave}>
        <View style={styles.loading}>
          <LoadingView text="加载中" />
        </View>
      </FormPage>
    );
  }

  const { isAddEdit } = form;
  // Runs only after the merchant has confirmed. A fault is shown as a toast and nothing is sent,
  // so the form stays open with its edits.
  const save = () => {
    const fault = checkBillFault(form.checkBill);
    if (fault) return Toast.show(fault);
    // When `form.save` rejects, the toast and the closing are skipped and `isEdit` stays true, so
    // the merchant can try again and is still asked before leaving.
    void answer(async () => {
      await form.save();
      Toast.show(isAddEdit ? '添加成功' : '修改成功');
      screen.close();
    });
  };
  // A new discount is generated, while a change replaces the stored one, hence the two questions.
  const confirm = () =>
    ask({
      text: isAddEdit ? '是否确认生成买单优惠？' : '是否确认保存修改后的买单优惠，确认后将会替换原买单优惠信息！',
      sureText: '确定',
      onSure: save,
    });
  // Without either right there is no button, and the sections get `isWritable` false.
  const button = isWritable ? { text: isAddEdit ? '确认生成' : '确认修改', onPress: confirm } : undefined;
  return (
    <FormPage title="买单优惠" onBack={leave} button={button} foot={prompt}>
      <BillSection form={form} isWritable={isWritable} />
      <TimeSection form={form} isWritable={isWritable} />
    </FormPage>
  );
});

interface SectionProps {
  form: DiscountForm;
  isWritable: boolean;
}

const statusNames = ['启用', '停用'];
const modeNames = ['常规买单模式', '随机红包模式'];
const modeTip = '常规买单模式：用户常规的买单付款模式\n随机红包模式：用户买单付款后显示随机红包动效(即返现金额)，并可为商家进行分享操作';

const BillSection = observer(function BillSection({ form, isWritable }: SectionProps) {
  // `change` works apart from the form because the form binds its methods.
  const { checkBill, creditName, change } = form;
  const { is_forbidden, type, title, commission_rate, credit_deduct } = checkBill;
  // Only 0 counts as in force; any other value shows as 停用. The index in `statusNames` is also the
  // value that is stored.
  const status = is_forbidden === 0 ? 0 : 1;
  // Types start at 1 and picker entries at 0: type 2 shows entry 1, and picking entry 1 stores
  // type 2. Picking a mode also empties `amount_pool`, so an old sum doesn't survive the switch.
  const mode = type === 1 ? 0 : 1;
  const sumTip = `买单推广费比例+${creditName}使用比例之和不可超过100%`;
  // Shared by the two picker rows: those who may not write get neither the picker nor its arrow.
  const choice = { showPicker: isWritable, rightIcon: isWritable };
  return (
    <FormSection title="买单信息">
      <ShopGoodsFormRow
        {...choice}
        title="买单状态"
        pickerTitle="买单状态"
        content={statusNames[status]}
        pickerList={statusNames}
        selectedValue={status}
        onComfig={(index: number) => change({ is_forbidden: index })}
      />
      <ShopGoodsFormRow
        {...choice}
        isTip
        isTipConter1={modeTip}
        title="买单方式"
        pickerTitle="买单方式"
        content={modeNames[mode]}
        pickerList={modeNames}
        selectedValue={mode}
        onComfig={(index: number) => change({ type: index + 1, amount_pool: '' })}
      />
      {mode === 1 && <PoolRow form={form} isWritable={isWritable} />}
      <ShopGoodsFormRow
        title="买单优惠名称"
        placeholder="不超过15个字"
        content={title}
        isEdit={isWritable}
        isTextAll
        isTextAllLen
        textAllLen={15}
        inputPress={text => change({ title: text })}
      />
      <ShopGoodsFormRow
        title="买单推广费比例%"
        isMark={isWritable}
        isTip
        isTipConter1={sumTip}
        placeholder="请输入买单推广费比例"
        content={String(commission_rate ?? '')}
        isEdit={isWritable}
        nextMaxValue={100}
        inputPress={text => change({ commission_rate: text })}
      />
      <ShopGoodsFormRow
        title={`${creditName}使用比例%`}
        isMark={isWritable}
        isTip
        isTipConter1={sumTip}
        placeholder={`请输入${creditName}使用比例%`}
        content={String(credit_deduct ?? '')}
        isEdit={isWritable}
        isTwoDecimal={false}
        nextMaxValue={100}
        rowStyle={styles.last}
        inputPress={text => change({ credit_deduct: text })}
      />
    </FormSection>
  );
});

/**
 * Mounted only in the red envelope mode, so `isTyping` starts as false each time that mode is
 * picked.
 */
const PoolRow = observer(function PoolRow({ form, isWritable }: SectionProps) {
  const { amount_pool } = form.checkBill;
  // An empty pool reads 0, which would swallow the digits typed after it.
  const [isTyping, setTyping] = useState(false);
  // A stored '50.00' shows as 50. An empty pool shows nothing while the field has the focus and is
  // formatted again when it loses it.
  return (
    <ShopGoodsFormRow
      title="红包池金额"
      isMark={isWritable}
      placeholder="请输入红包池金额"
      content={isTyping && !amount_pool ? '' : cutMoney(amount_pool, 0)}
      isEdit={isWritable}
      isInteger
      isInputRightText
      inputRightText="元"
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
      inputPress={text => form.change({ amount_pool: text })}
    />
  );
});

const timeTip = '设置优惠时间后，用户只可规定星期段内的开始与结束时间内享受优惠';
const descriptionTip = '若填写则在APP端买单优惠-优惠说明中显示对应的买单使用规则，无则不显示';

/**
 * Turns "08:30" into a date for the time picker. The day is arbitrary, as only hours and minutes
 * are taken back from it. Parts that are missing or not numbers count as 0, so an unreadable time
 * opens the picker at midnight.
 */
function dateAt(time: string) {
  const [hours, minutes] = time.split(':').map(Number);
  return new Date(2000, 0, 1, hours || 0, minutes || 0);
}

const TimeSection = observer(function TimeSection({ form, isWritable }: SectionProps) {
  const { valid_time, description } = form.checkBill;
  const { week, time_start, time_end } = valid_time;
  // `form.change` merges only the top level, so the other parts of `valid_time` are copied here: a
  // new `week` keeps both times. The current value is read at the call, not at the last render, so
  // two changes in a row don't undo each other.
  const change = (fields: Partial<ValidTime>) => form.change({ valid_time: { ...form.checkBill.valid_time, ...fields } });
  const look = { isMark: isWritable, rightIcon: isWritable, isTip: true, isTipConter1: timeTip };
  // A function that returns a row, not a component, so it uses no hooks. `name` picks the field
  // that the chosen time is written to; `datefmt` is given seconds, hence the division of the
  // milliseconds.
  const timeRow = (title: string, name: 'time_start' | 'time_end', time: string) => (
    <ShopGoodsFormRow
      {...look}
      title={title}
      pickerTitle={title}
      content={time}
      datePick
      nowDate={dateAt(time)}
      onComfig={date => change({ [name]: datefmt(date.getTime() / 1000, 'hh:mm') })}
    />
  );
  // The week picker hands back days with an `isSelect` flag, and only the marked ones are stored.
  // With none marked, `week` is [] and the row's text is empty.
  return (
    <FormSection title="优惠时间">
      <ShopGoodsFormRow
        {...look}
        title="星期段"
        pickerTitle="星期段"
        content={weekText(week)}
        isWeenk
        selectPickerWeek={week}
        onComfig={days => change({ week: days.filter(({ isSelect }) => isSelect).map(day => day.week) })}
      />
      {timeRow('开始时间', 'time_start', time_start)}
      {timeRow('结束时间', 'time_end', time_end)}
      <ShopGoodsFormRow
        title="使用说明"
        isTip
        isTipConter1={descriptionTip}
        content={description}
        isEdit={isWritable}
        isTextAll
        isTextAllLen
        textAllLen={50}
        multiline
        inputStyle={styles.description}
        rowStyle={[styles.last, isWritable && styles.descriptionRow]}
        inputPress={text => form.change({ description: text })}
      />
    </FormSection>
  );
});

/**
 * The description box starts at 112 and grows with its text, because its height is auto.
 */
const styles = StyleSheet.create({
  loading: { height: 400 },
  last: { borderBottomWidth: 0 },
  descriptionRow: { paddingVertical: 12 },
  description: {
    height: 'auto',
    minHeight: 112,
    padding: 8,
    borderRadius: 6,
    lineHeight: 20,
    textAlign: 'left',
    textAlignVertical: 'top',
    backgroundColor: colors.bodybg,
  },
});
