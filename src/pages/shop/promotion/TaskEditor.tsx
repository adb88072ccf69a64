/*
 * Holds a promotion task as one TaskForm in state and lets the merchant fill it, keep it as a
 * draft or send it. Rows hand their edits to change, while the goods come from another screen by
 * way of an app event. Submitting asks first, then checks with formFault, then runs send, which
 * needs the level list to turn the chosen level's name into an id. A task without an id counts as
 * new: it is offered the stored draft and is created through makeOnce, whereas an existing one is
 * saved directly.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { FormPage } from '~/component/forms/FormPage';
import { NoteBox } from '~/component/forms/NoteBox';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { usePrompt } from '~/component/forms/usePrompt';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { makeOnce } from '~/http/makeOnce';
import { tellOfChange } from '~/http/tellOfChange';
import type { MerchantGoods } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { failureText } from '~/utils/failureText';
import { useStable } from '~/utils/useStable';
import { EditorDraft } from '../editorDraft';
import { DraftButtons } from '../form/DraftButtons';
import { GoodsCard } from '../form/GoodsCard';
import { ShopGoodsFormRow } from '../form/ShopGoodsFormRow';
import { FormHeading } from './FormHeading';
import { baseLevel, loadLevels } from './levels';
import { PromoRewardTiers } from './PromoRewardTiers';
import { type PromoteLevelOption, type PromoteTask, promoteService } from './promoteService';
import { SaleTime } from './SaleTime';
import { dayText, formFault, formOfDraft, isSameForm, type TaskForm, taskOfForm, timeText } from './taskForm';
import { mostTiers } from './tierRules';

const questions = {
  submit: '确认生成推广任务\n确认后所选推广商品将不可修改',
  leave: '您正在编辑的推广任务信息还未保存\n是否需要保存为草稿',
  restore: '是否需要加载原先保存草稿，取消\n后草稿信息将失效不再保存',
};

/**
 * The picker reports an index into this list, so the order here decides which status a choice
 * sets.
 */
const states = ['启用', '停用'] as const;

/**
 * Each field is a key of TaskForm, read and written by the row made from it; mode also decides
 * whether dayText or timeText formats the value.
 */
const timeRows = [
  { title: '开始日期', field: 'publish_start_at_date', mode: 'date' },
  { title: '开始时间', field: 'publish_start_at_time', mode: 'time' },
  { title: '结束日期', field: 'publish_end_at_date', mode: 'date' },
  { title: '结束时间', field: 'publish_end_at_time', mode: 'time' },
] as const;

/** The newest of the tasks that wait to start or run. */
async function readNewest() {
  // Asks for page 1 of state 1 and of state 2, at 10 rows a page, so about 20 tasks are looked
  // through. If one request fails, the whole call fails.
  const pages = await Promise.all(
    [1, 2].map(publish_status => promoteService.getPromoteList({ status: -1, publish_status, level_id: -1, keyword: '', page: 1 })),
  );
  return pages.flatMap(({ list }) => list);
}

interface TaskEditorProps {
  title: string;
  /**
   * Copied into state on the first render, and compared with the form on leaving to tell whether
   * there is something to lose.
   */
  initial: TaskForm;
  /** Of a task that the server has. */
  id?: PromoteTask['id'];
  /**
   * Takes away the submit button of an existing task and the question on leaving.
   */
  isReadOnly?: boolean;
}

/** The form of a promotion task. */
export function TaskEditor({ title, initial, id, isReadOnly = false }: TaskEditorProps) {
  const isNew = id === undefined;
  const screen = useScreen();
  const answer = useAnswer();
  const { ask, prompt } = usePrompt();
  // The initializer makes one EditorDraft for the life of the component, so the loading effect
  // doesn't run again on each render.
  const [draft] = useState(() => new EditorDraft<TaskForm>('promote_task'));
  const [form, setForm] = useState(initial);
  const [isHot, setHot] = useState(false);
  // Merges into the state held at that moment, not into the form of this render, so two changes
  // made in a row both stay.
  const change = (fields: Partial<TaskForm>) => setForm(held => ({ ...held, ...fields }));
  const { levels, askLevels } = useLevels();

  // The goods picker is a screen of its own and answers by event. What on returns goes to React as
  // the effect's clean-up.
  useEffect(
    () =>
      appEvents.on('SELECT_PROMOTE_GOODS', ({ goods, selectHot }) => {
        const selectData = goods as MerchantGoods;
        // Goods and id are set together, so that the card shown and the id sent belong to the same
        // goods.
        setForm(held => ({ ...held, selectData, goods_id: selectData.id }));
        // Any value but -1 counts, a missing one included. The flag is held beside the form, so
        // drafts and isSameForm don't carry it.
        setHot(selectHot !== -1);
      }),
    [],
  );

  // Accepting replaces the whole form, with whatever was typed while the draft loaded; declining
  // removes the stored draft.
  const offerDraft = useStable((saved: TaskForm) =>
    ask({ text: questions.restore, onSure: () => setForm(formOfDraft(saved)), onCannel: draft.remove }),
  );
  useEffect(() => {
    if (!isNew) return;
    // Loading may end after the screen has gone; the clean-up clears this flag, and then no
    // question is asked.
    let isOpen = true;
    void draft.load().then(saved => isOpen && saved && offerDraft(saved));
    return () => {
      isOpen = false;
    };
  }, [isNew, draft]);

  const saveDraft = () =>
    answer(async () => {
      // A failed save returns before the close, so what was typed stays on the screen.
      if (!(await draft.save(form))) return Toast.show('保存草稿失败');
      Toast.show('保存草稿成功');
      screen.close();
    });
  // An unchanged form closes without a question. Otherwise a yes closes once the draft has been
  // saved, and a no closes at once and drops the edits.
  const leave = useLeaveQuestion(() => {
    if (isReadOnly || isSameForm(form, initial)) screen.close();
    else ask({ text: questions.leave, onSure: saveDraft, onCannel: () => screen.close() });
  });

  const send = async () => {
    // Loading the levels, building the task and sending it share one catch, so a failure of any of
    // them keeps the screen open with the form intact.
    try {
      // Without the list the chosen level has no id.
      const known = form.level_name ? (levels ?? (await askLevels())) : [];
      const task = taskOfForm(form, known, id);
      // Both request and add are functions, so that nothing is sent until the case is chosen below
      // and just one of them runs.
      const request = () => promoteService.promoteSet(task);
      const add = () =>
        makeOnce({
          name: 'promotion task',
          request: task,
          send: request,
          // A task that was just sent has no id known here, so an equal title among the newest
          // tasks is the sign that it may have been created already.
          mayExist: async () => (await readNewest()).some(({ title }) => title === task.title),
          showAll: () => navigationService.goToRoute('PromoTaskList'),
          isMerchants: true,
        });
      await tellOfChange(isNew ? add() : request(), () => appEvents.emit('REFESH_TASK_LIST'));
    } catch (error) {
      // An empty text means there is nothing to tell, and no toast appears; either way the return
      // skips the success message and the close.
      const text = failureText(error);
      return text && Toast.show(text, { duration: 3000 });
    }
    Toast.show('操作成功!');
    screen.close();
  };
  const submit = () =>
    ask({
      text: questions.submit,
      // The check comes after the yes and reads the form as it was when the button was pressed.
      // With a fault nothing is sent.
      onSure: () => {
        const fault = formFault(form);
        if (fault) Toast.show(fault);
        else void answer(send);
      },
    });

  // The band over the levels turns white with the first fifth tier that is added.
  const [isBandWhite, setBandWhite] = useState(false);
  const changeTiers = (gradeDatas: TaskForm['gradeDatas']) => {
    // Going from 4 tiers to 5 sets it; editing one of 5 doesn't, nor does opening a task that has
    // 5 already. Nothing sets it back.
    if (gradeDatas.length === mostTiers && form.gradeDatas.length < mostTiers) setBandWhite(true);
    change({ gradeDatas });
  };

  const hasGoods = form.goods_id !== -1;
  // A new task can be submitted or kept as a draft; an existing one can just be submitted, and
  // read-only it gets no button, since false renders nothing.
  const buttons = isNew ? (
    <DraftButtons text="确认添加" onSave={submit} onDraft={saveDraft} />
  ) : (
    !isReadOnly && <BottomBar text="确认修改" onPress={submit} />
  );
  // Pickers answer with an index, which is looked up in the same list that filled them. The level
  // row has no picker until the levels are known, and its press handler loads them, which gives a
  // second chance after a failed first load. Date rows give a Date, stored as whole seconds: 1500
  // ms becomes 1.
  return (
    <FormPage
      title={title}
      onBack={leave}
      foot={
        <>
          {buttons}
          {prompt}
        </>
      }
    >
      <NoteBox text="设置推广任务的商品将不再支持使用优惠券" />
      <View style={styles.block}>
        <ShopGoodsFormRow
          rightIcon={!isReadOnly}
          showPicker
          readOnly={isReadOnly}
          title="任务状态"
          content={form.status}
          pickerTitle="选择任务状态"
          pickerList={states}
          onComfig={(index: number) => change({ status: states[index] })}
        />
        <ShopGoodsFormRow
          isMark
          title="任务名称"
          content={form.title}
          isEdit
          isTextAll
          isTextAllLen
          textAllLen={15}
          placeholder="请输入15个字任务名称"
          readOnly={isReadOnly}
          inputPress={name => change({ title: name })}
          isInputRightText
          inputRightText="推广任务"
        />
        <ShopGoodsFormRow
          isMark
          title="推广商品"
          content={hasGoods ? '重新选择' : '选择商品'}
          rightIcon={!isReadOnly}
          readOnly={isReadOnly}
          rightOnPress={() => navigationService.goToRoute('PromoteSelectGoods')}
          rowStyle={!hasGoods && styles.last}
        />
        {hasGoods && (
          <View style={styles.goods}>
            <GoodsCard goods={form.selectData} style={styles.card} />
            {isHot && <SaleTime goods={form.selectData} />}
          </View>
        )}
      </View>
      <View style={styles.block}>
        <PromoRewardTiers rules={form.gradeDatas} isReadOnly={isReadOnly} updateRedsParams={changeTiers} />
      </View>
      <View style={[styles.band, isBandWhite && styles.white]}>
        <FormHeading title="领取限制" />
      </View>
      <View style={styles.rows}>
        <ShopGoodsFormRow
          rightIcon={!isReadOnly}
          showPicker={levels !== undefined}
          rightOnPress={() => askLevels().catch(Toast.errorHandle)}
          readOnly={isReadOnly}
          isMark
          title="可领任务最低会员等级"
          content={form.level_name || baseLevel}
          pickerTitle="选择会员等级"
          pickerList={levels?.map(({ name }) => name)}
          onComfig={(index: number) => change({ level_name: levels?.[index]?.name })}
          rowStyle={styles.last}
        />
      </View>
      <View style={styles.block}>
        <FormHeading title="推广时间" hasMark />
        {timeRows.map(({ title: name, field, mode }, index) => (
          <ShopGoodsFormRow
            key={field}
            isMark
            title={name}
            content={mode === 'date' ? dayText(form[field]) : timeText(form[field])}
            rightIcon={!isReadOnly}
            readOnly={isReadOnly}
            datePick
            mode={mode}
            pickerTitle={name}
            onComfig={date => change({ [field]: Math.floor(date.getTime() / 1000) })}
            rowStyle={index === timeRows.length - 1 && styles.last}
          />
        ))}
      </View>
    </FormPage>
  );
}

/** The member levels; undefined until they are known. */
function useLevels() {
  const [levels, setLevels] = useState<readonly PromoteLevelOption[]>();
  // Made once, so the effect below runs on mount and not after each render. The list is returned
  // as well as stored, because a running send can't see the new state.
  const [askLevels] = useState(() => async () => {
    // A failed load leaves the levels undefined and rejects, so each caller decides how to treat
    // it.
    const known = await loadLevels();
    setLevels(known);
    return known;
  });
  // This first try fails silently, as the row and send can both ask again. With void the effect
  // returns undefined, where React would not accept a promise.
  useEffect(() => void askLevels().catch(noop), [askLevels]);
  return { levels, askLevels };
}

const styles = StyleSheet.create({
  block: { marginTop: 10, paddingHorizontal: 12, backgroundColor: colors.elbg },
  rows: { paddingHorizontal: 12, backgroundColor: colors.elbg },
  last: { borderBottomWidth: 0 },
  goods: { marginVertical: 10, borderRadius: 8, backgroundColor: colors.bodybg },
  card: { backgroundColor: 'transparent' },
  band: { paddingHorizontal: 12 },
  white: { backgroundColor: colors.elbg },
});
