/*
 * Collects the text and rewards of a merchant's task, checks them on the device and publishes
 * them. The route decides the shape: one open task with a single price, or a list of tasks that
 * each name a phone number. Both kinds share the title and content, which a template may fill in.
 * Typed numbers pass through InputRow's filter into the page's state, publish looks for the first
 * fault there, and send turns the state into a draft, creates the task, announces the change and
 * closes the page.
 */
import { useEffect, useState } from 'react';
import { type KeyboardTypeOptions, StyleSheet, TextInput, View } from 'react-native';
import { CheckedTextInput } from '~/component/forms/CheckedTextInput';
import { CleanInput } from '~/component/forms/CleanInput';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { usePrompt } from '~/component/forms/usePrompt';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { makeOnce } from '~/http/makeOnce';
import { tellOfChange } from '~/http/tellOfChange';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { demandTasksChanged } from '~/utils/appEvents';
import { demandPictures } from '../storedPictures';
import { amountFault, totalPayable } from './taskAmount';
import { type DemandSubTask, type DemandTaskDraft, DemandTaskStatus, taskOrderService } from './taskOrderService';

export interface DemandPushParams {
  /** The template; empty for none. */
  model_id?: number | string;
  /** "1": the merchant pays the users, "2": the platform does. */
  type_id?: number | string;
  /** Percent. */
  pay_rate?: number | string;
  /** "more": each task is for one appointed user. */
  type?: 'once' | 'more';
}

/**
 * With 49 tasks the add button still shows and makes the 50th; at 50 it is gone.
 */
const most = 50;
/**
 * New rows share this one object. That works because change copies a task before altering it, so
 * nothing writes into the shared one.
 */
const newTask: DemandSubTask = { mobile: '', amount: '' };

/**
 * An empty text counts as 0 and a lone point as NaN; neither is greater than 0, so both are
 * unpaid.
 */
const isPaid = (amount: string) => Number(amount) > 0;

/** Why the task can't be published yet. */
function faultOf(title: string, content: string, price: string | undefined, list: readonly DemandSubTask[]) {
  // One fault is told at a time, in the order of the form. A text of nothing but blanks trims to
  // an empty one and counts as missing.
  if (!title.trimStart()) return '请输入任务标题';
  if (!content.trimStart()) return '请输入任务内容';
  // A price, even an empty one, means a single open task, and the list is then ignored. Undefined
  // means that the list has to be checked instead.
  if (price !== undefined) return isPaid(price) ? undefined : '请设置任务奖金';
  // The first bad row decides the message, and within it the phone comes before the amount. A row
  // with 5 digits and no amount reports the phone; one with 11 digits and the amount "0" reports
  // the reward.
  const wrong = list.find(({ mobile, amount }) => mobile.length < 11 || !isPaid(amount));
  if (!wrong) return undefined;
  return wrong.mobile.length < 11 ? '请输入正确手机号' : '请设置任务奖金';
}

/**
 * Reads one page of at most 20 published tasks. send uses it to look for a task that may already
 * have been created.
 */
const readNewest = async () => (await taskOrderService.demandTaskList({ status: DemandTaskStatus.published, page: 1, page_size: 20 })).list;

/** Where a merchant writes a task. */
export default function DemandPush({ route }: ScreenProps<{ DemandPush: DemandPushParams | undefined }, 'DemandPush'>) {
  // Opened without parameters, the page writes one open task with no template and a rate of 0. A
  // missing type_id becomes NaN below, so it matches neither payer and the total stays hidden.
  const { model_id = '', type_id, pay_rate = 0, type = 'once' } = route.params ?? {};
  const isOnce = type !== 'more';
  const isPlatform = Number(type_id) === 2;
  const screen = useScreen();
  const answer = useAnswer();
  const { ask, prompt } = usePrompt();
  const [title, setTitle] = useState('');
  const [content, setContent] = useState('');
  const [price, setPrice] = useState('');
  const [list, setList] = useState<readonly DemandSubTask[]>([newTask]);

  // Fetches the template once for each model_id. The updater form matters, because it sees what
  // has been typed by the time the answer comes: an empty title takes the template's, a begun one
  // is kept.
  useEffect(() => {
    if (model_id === '') return;
    const tell = failureTeller();
    let isOpen = true;
    taskOrderService.taskTemplateDetail({ id: model_id }).then(
      template => {
        if (!isOpen) return;
        // What the merchant has written meanwhile stays.
        setTitle(written => written || template.title);
        setContent(written => written || template.content);
      },
      error => isOpen && tell(error),
    );
    // After the page has closed or model_id has changed, a late answer or failure must no longer
    // touch the form.
    return () => {
      isOpen = false;
    };
  }, [model_id]);

  // The question itself closes nothing; the page goes only when the merchant confirms, since the
  // text is not kept anywhere.
  const leave = useLeaveQuestion(() =>
    ask({ title: '确认退出', text: '是否确认退出，退出后将需要重\n新填写任务内容。', onSure: () => screen.close() }),
  );

  // Both shapes become one list of amounts for totalPayable. The service rate is added to the sum
  // only when the platform pays the users; otherwise 0 is passed.
  const amounts = isOnce ? [price] : list.map(({ amount }) => amount);
  const send = async () => {
    const text = { title, content };
    // Category 1 carries its amount directly, category 2 carries the list of appointed tasks as
    // data. The creation below gets this same draft both as its description and as what it sends.
    const draft: DemandTaskDraft = isOnce ? { category: 1, ...text, amount: price } : { category: 2, ...text, data: list };
    const creation = makeOnce({
      name: 'demand task',
      request: draft,
      send: () => taskOrderService.taskSend(draft),
      // A published task with exactly the same title counts as a sign that an earlier attempt may
      // have gone through.
      mayExist: async () => (await readNewest()).some(task => task.title === title),
      showAll: () => navigationService.goToRoute(isPlatform ? 'PlatformDemandList' : 'DemandList'),
      isMerchants: shopStore.shopTask,
    });
    // The page closes after this has finished. A rejection skips the close, so the merchant keeps
    // the form and what was written.
    await tellOfChange(creation, demandTasksChanged);
    screen.close();
  };
  const publish = () => {
    // Passing undefined as the price is what makes faultOf look at the appointed users. With a
    // fault, nothing is sent and its text is shown.
    const fault = faultOf(title, content, isOnce ? price : undefined, list);
    if (fault) Toast.show(fault);
    else void answer(send);
  };

  // Copies the one task at this place and leaves the others as they are. Working from the latest
  // list keeps two quick changes from overwriting each other.
  const change = (place: number, fields: Partial<DemandSubTask>) =>
    setList(tasks => tasks.map((task, index) => (index === place ? { ...task, ...fields } : task)));
  // The place is fixed when the question is asked, and the filter runs on the list as it is when
  // the answer comes. The first row offers no removal, so the list keeps at least one task.
  const remove = (place: number) =>
    ask({
      title: '确认删除',
      text: '是否删除该项子任务？',
      onSure: () => setList(tasks => tasks.filter((_, index) => index !== place)),
    });
  return (
    <FormPage title="发布任务" onBack={leave} button={{ text: '确认发布', onPress: publish }} foot={prompt}>
      <View style={styles.text}>
        <View style={styles.titleRow}>
          <TextInput
            allowFontScaling={false}
            accessibilityLabel="任务标题"
            value={title}
            onChangeText={setTitle}
            maxLength={30}
            placeholder="请输入任务标题"
            placeholderTextColor={colors.content}
            style={styles.title}
          />
          <Text style={styles.count}>{` ${title.length}/30 `}</Text>
        </View>
        <TextInput
          allowFontScaling={false}
          accessibilityLabel="任务内容"
          value={content}
          onChangeText={setContent}
          maxLength={300}
          multiline
          placeholder="请输入任务内容…"
          placeholderTextColor={colors.content}
          style={styles.content}
        />
        <Text style={[styles.count, styles.right]}>{` ${content.length}/300 `}</Text>
      </View>
      {!isOnce &&
        list.map((task, index) => (
          <DemandPushItem
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state of their own
            key={index}
            index={index}
            phone={task.mobile}
            price={task.amount}
            changePhone={mobile => change(index, { mobile })}
            changePrice={amount => change(index, { amount })}
            onDelect={remove}
          />
        ))}
      {!isOnce && list.length < most && (
        <Touchable accessibilityRole="button" onPress={() => setList([...list, newTask])} containerStyle={styles.add}>
          <Image source={demandPictures.add} style={styles.addIcon} />
          <Text style={styles.addText}>新增任务</Text>
        </Touchable>
      )}
      {isOnce && (
        <FormSection title={isPlatform ? '任务奖金' : undefined} note={isPlatform ? '（用户实际到账金额）' : undefined}>
          <InputRow label="奖金金额(元）" placeholder="请输入金额" value={price} onChange={setPrice} fault={amountFault} maxLength={9} />
        </FormSection>
      )}
      {isPlatform && (
        <FormSection title="服务费比例">
          <CheckedTextInput title="服务费比例" value={`${Number(pay_rate)}%`} hideSign hideLine />
        </FormSection>
      )}
      {(isPlatform || (Number(type_id) === 1 && !isOnce)) && (
        <FormSection title="合计支付金额">
          <CheckedTextInput title="合计金额(元)" value={totalPayable(amounts, isPlatform ? pay_rate : 0)} hideSign hideLine />
        </FormSection>
      )}
    </FormPage>
  );
}

interface DemandPushItemProps {
  /**
   * Counted from 0; the titles show it plus one, and onDelect gets it back unchanged.
   */
  index: number;
  phone: string;
  price: string;
  changePhone: (text: string) => void;
  changePrice: (text: string) => void;
  onDelect: (index: number) => void;
}

/**
 * An empty text passes, so that the field can be cleared. The length isn't judged here, because a
 * number is short while it is being typed; faultOf asks for the 11 digits on publishing.
 */
const phoneFault = (text: string) => (/^\d*$/.test(text) ? undefined : '手机号格式错误');

/** The server still decides when the task is published. */
const checkPhone = (mobile: string) => mobile && taskOrderService.checkMobile({ mobile }).catch(Toast.errorHandle);

/** The task of one appointed user. */
function DemandPushItem({ index, phone, price, changePhone, changePrice, onDelect }: DemandPushItemProps) {
  // The first task gets no remove button, which is why the page can't end up without a task.
  const remove = index > 0 && (
    <Touchable accessibilityRole="button" accessibilityLabel={`删除任务${index + 1}`} onPress={() => onDelect(index)}>
      <Text style={styles.remove}>删除</Text>
    </Touchable>
  );
  return (
    <FormSection title={`任务${index + 1}`} side={remove}>
      <InputRow
        label="指定手机号码"
        placeholder="请输入手机号码"
        value={phone}
        onChange={changePhone}
        onBlur={() => void checkPhone(phone)}
        fault={phoneFault}
        maxLength={11}
        hasLine
      />
      <InputRow
        label="奖励金额（用户实际到账）"
        placeholder="请输入奖励金额"
        value={price}
        onChange={changePrice}
        fault={amountFault}
        maxLength={9}
      />
    </FormSection>
  );
}

interface InputRowProps {
  label: string;
  placeholder: string;
  value: string;
  /**
   * Called only with a text that passed fault, so the owner's state doesn't receive a refused one.
   */
  onChange: (text: string) => void;
  onBlur?: () => void;
  /** Why a text may not stand. */
  fault: (text: string) => string | undefined;
  maxLength: number;
  keyboardType?: KeyboardTypeOptions;
  hasLine?: boolean;
}

/** Pasted numbers come in groups. */
const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** A number that its owner holds; what can't stand isn't taken. */
function InputRow({ label, onChange, fault, hasLine, ...input }: InputRowProps) {
  // A refused text is told in a toast and goes no further: the owner's value stays at the last one
  // accepted. After "138", typing "138a" in a phone row leaves "138" in the state.
  const change = (text: string) => {
    const message = fault(text);
    if (message) Toast.show(message);
    else onChange(text);
  };
  return (
    <View style={[styles.row, hasLine && styles.line]}>
      <Text style={styles.label}>{label}</Text>
      <CleanInput
        allowFontScaling={false}
        accessibilityLabel={label}
        keyboardType="numeric"
        placeholderTextColor={colors.content}
        {...input}
        clean={withoutBlanks}
        onChangeText={change}
        style={styles.input}
      />
    </View>
  );
}

/**
 * labelSize sets the fonts of the label and its input alike, so the two halves of a row stay
 * matched.
 */
const styles = StyleSheet.create({
  text: { marginTop: 12, marginHorizontal: 12, paddingHorizontal: 12, paddingBottom: 10, borderRadius: 8, backgroundColor: colors.elbg },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  title: { flex: 1, minWidth: 0, height: 48, padding: 0, fontSize: 15, color: colors.font },
  content: { height: 130, marginTop: 10, padding: 0, fontSize: 14, lineHeight: 21, textAlignVertical: 'top', color: colors.font },
  count: { fontSize: 12, color: colors.content },
  right: { textAlign: 'right' },
  add: {
    height: 44,
    marginTop: 14,
    marginHorizontal: 12,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.elbg,
  },
  addIcon: { width: 18, height: 18, marginRight: 6 },
  addText: { color: colors.theme },
  remove: { paddingLeft: 16, paddingVertical: 3, fontSize: 13, color: colors.content },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineTip },
  label: { marginRight: 8, fontSize: labelSize(14) },
  input: { flex: 1, minWidth: 0, height: 46, padding: 0, fontSize: labelSize(14), textAlign: 'right', color: colors.font },
});
