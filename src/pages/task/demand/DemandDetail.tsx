/*
 * Loads one task by the route's id and category and shows it in sections, with a waiting page
 * until the record is there. While the task's status is `taken`, the foot offers refusing and
 * agreeing, each behind a prompt. Refusing, or agreeing to a task that isn't the platform's, is
 * sent from here and then closes the screen. Agreeing to a platform task sends nothing yet but
 * moves on to DemandForm with the same id.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage, WaitingFormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { usePrompt } from '~/component/forms/usePrompt';
import { noop } from '~/config/constants';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { useAnswer } from '~/feedback/useAnswer';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { tellOfChange, tellOfFailure } from '~/http/tellOfChange';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { demandTasksChanged } from '~/utils/appEvents';
import type { Amount } from '~/utils/money';
import { DemandTaskStatus, taskOrderService } from './taskOrderService';

interface DemandDetailParams {
  /**
   * Also the id that is processed or passed on to DemandForm. It falls back to 0 when the screen
   * is opened without parameters.
   */
  id?: number | string;
  /** 1: nobody has taken it yet. */
  category?: number | string;
}

/** 6.00 is shown as 6. */
function plainNumber(value: Amount) {
  // Parsing drops trailing zeros: "6.50" gives 6.5. An undefined value becomes the text
  // "undefined", which parses to NaN.
  const number = Number.parseFloat(String(value));
  // An unreadable amount becomes an empty text, so the page shows a bare unit instead of "NaN元".
  return Number.isNaN(number) ? '' : number;
}

/** One task, or one user's taking of it, which the merchant agrees to here or not. */
export default function DemandDetail({ route }: ScreenProps<{ DemandDetail: DemandDetailParams | undefined }, 'DemandDetail'>) {
  const { id = 0, category = '2' } = route.params ?? {};
  const screen = useScreen();
  const answer = useAnswer();
  const { ask, prompt } = usePrompt();
  // Shared by the first load and `readAgain`, so both ask for the same record.
  const read = () => taskOrderService.taskDetail({ id, category });
  const [task, setTask] = useRecordOrLeave(read);
  // If this reading fails, `noop` swallows the error and the task already on screen stays.
  const readAgain = () => void read().then(setTask, noop);

  // Hooks must stay above this return, because React needs the same hooks on each render; the code
  // below can rely on a loaded task.
  if (!task) return <WaitingFormPage title="任务详情" />;
  const isPlatform = task.task_mode === 2;
  // These numbers are the answer sent to the server, 1 to agree and 2 to refuse, and not values of
  // `DemandTaskStatus`.
  const process = (status: 1 | 2) =>
    void answer(async () => {
      // The screen closes only once this resolves; a rejection skips `close`.
      await tellOfFailure(tellOfChange(taskOrderService.demandProcess({ ids: [id], status }), demandTasksChanged), readAgain);
      screen.close();
    });
  const refuse = () => ask({ title: '取消接单', text: '是否取消接单，取消后用户将需要重新接单。', onSure: () => process(2) });
  const agree = () =>
    ask({
      title: '同意接单',
      text: '是否同意接单，确认后奖金\n将会转至该用户账户余额中！',
      // For a platform task `process` is not called at all: the id goes on to DemandForm, which
      // submits it together with the transfer picture.
      onSure: () => (isPlatform ? screen.replace('DemandForm', { ids: [id] }) : process(1)),
    });

  // A plain function returning an element, not a component, so it must not use hooks. The content
  // sits in one Text, where `\n` starts a new line.
  const section = (title: string, content: ReactNode, note?: string) => (
    <FormSection title={title} note={note} style={styles.card}>
      <Text selectable style={styles.text}>
        {content}
      </Text>
    </FormSection>
  );
  // The buttons need exactly `taken`, but the taker's section appears from `taken` upward, so the
  // numeric order of the statuses matters.
  const { status } = task;
  // `Boolean(task.mobile)` keeps an empty string from being rendered as a child, since React
  // Native accepts strings only inside Text.
  return (
    <FormPage
      title="任务详情"
      foot={
        <>
          {status === DemandTaskStatus.taken && (
            <View style={styles.bar}>
              <Touchable accessibilityRole="button" onPress={refuse} containerStyle={styles.button}>
                <Text>取消接单</Text>
              </Touchable>
              <Touchable accessibilityRole="button" onPress={agree} containerStyle={[styles.button, styles.agree]}>
                <Text style={styles.white}>同意接单</Text>
              </Touchable>
            </View>
          )}
          {prompt}
        </>
      }
    >
      <Text selectable style={styles.title}>
        {task.title}
      </Text>
      {section('任务内容', task.content)}
      {section('发布时间', task.send_at)}
      {section('任务奖金', `奖金金额：${plainNumber(task.amount)}元`, isPlatform ? '（用户实际到账金额）' : undefined)}
      {Boolean(task.mobile) && section('指定手机号', task.mobile)}
      {isPlatform && section('服务费比例', `${plainNumber(task.pay_rate)}%`)}
      {isPlatform && section('合计支付金额', `${plainNumber(task.total_amount)}元`)}
      {status >= DemandTaskStatus.taken &&
        section(
          '接单人信息',
          `接单人姓名：${task.user_real_name ?? ''}\n接单人联系方式：${task.user_mobile ?? ''}\n接单时间：${task.created_at ?? ''}`,
        )}
      {status === DemandTaskStatus.cancelled && section('取消时间', task.cancel_at)}
    </FormPage>
  );
}

/**
 * Both buttons have `flex: 1` and so split the bar evenly; `agree` changes only the background.
 */
const styles = StyleSheet.create({
  title: { marginTop: 14, marginHorizontal: 12, fontSize: 18, lineHeight: 26, fontWeight: 'bold' },
  card: { minHeight: 44, paddingVertical: 11 },
  text: { fontSize: 14, lineHeight: 22, color: colors.textColor66 },
  bar: { height: 48, flexDirection: 'row', backgroundColor: colors.elbg },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  agree: { backgroundColor: colors.theme },
  white: { color: '#fff' },
});
