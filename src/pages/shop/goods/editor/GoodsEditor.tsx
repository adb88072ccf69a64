/*
 * Shows the editor for regular, hot and lucky goods, with one wrapper per route fixing the kind.
 * The kind picks the closing parts of the form, while pictures, basics and sale data are common to
 * the three. A GoodsDraft made once per screen holds the state; this component decides which
 * buttons appear, what is checked before saving and what is asked on leaving. Saving and storing a
 * draft both wait until uploads are finished, and close the screen after they succeed.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { BottomBar } from '~/component/buttons/BottomBar';
import { ShopDialog } from '~/component/dialog/ShopDialog';
import { FormPage } from '~/component/forms/FormPage';
import { NoteBox } from '~/component/forms/NoteBox';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import type { MediaUploaderRef } from '~/component/pictures/MediaUploader';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { colors } from '~/theme/colors';
import { DraftButtons } from '../../form/DraftButtons';
import type { GoodsRouteParams } from '../routes';
import { AfterSalePart, LuckyPart, NotesPart, SaleTimePart, ValidityPart } from './activityParts';
import { BasicPart, FreightPart, MediaPart, SalePart, ShelfPart, TextsPart } from './commonParts';
import { type EditorKind, hotKind, luckyKind, regularKind } from './editorKinds';
import { GoodsDraft } from './GoodsDraft';
import type { PartProps } from './rows';

type EditorName = 'GoodsDetails' | 'HotGoodsDetail' | 'LuckyGoodsDetail';
type EditorScreen = ScreenProps<Pick<GoodsRouteParams, EditorName>, EditorName>;

export const GoodsDetails = (props: EditorScreen) => <GoodsEditor {...props} kind={regularKind} />;
export const HotGoodsDetail = (props: EditorScreen) => <GoodsEditor {...props} kind={hotKind} />;
export const LuckyGoodsDetail = (props: EditorScreen) => <GoodsEditor {...props} kind={luckyKind} />;

/**
 * Keyed by source_type. The components are made once at module level; made during a render, they
 * would be new types each time and React would remount the fields, losing focus.
 */
const forms: Record<EditorKind['source_type'], ComponentType<PartProps>> = {
  0: ({ form }) => (
    <>
      <TextsPart form={form} />
      <FreightPart form={form} />
      <ShelfPart form={form} />
    </>
  ),
  1: ({ form }) => (
    <>
      <NotesPart form={form} />
      <ValidityPart form={form} />
      <TextsPart form={form} />
      <FreightPart form={form} />
      <SaleTimePart form={form} />
    </>
  ),
  2: ({ form }) => (
    <>
      <ValidityPart form={form} />
      <AfterSalePart form={form} />
      <TextsPart form={form} />
      <FreightPart form={form} />
      <LuckyPart form={form} />
    </>
  ),
};

const notice =
  '温馨提示：商品审核成功后，无修改或只修改销售信息、商家推荐、商品分类以及显示门店并保存无需再次审核，如需修改其余内容将会重新进行审核；审核驳回后，无论修改与否都需重新审核';

/** Where a merchant writes, changes or reads goods of one kind. */
const GoodsEditor = observer(function GoodsEditor({ kind, route }: EditorScreen & { kind: EditorKind }) {
  const { isEdit = false, ...params } = route.params ?? {};
  const screen = useScreen();
  const answer = useAnswer();
  // The initialiser runs on the first render alone, so the draft and its edits survive later
  // renders, and route parameters that change afterwards don't reach it.
  const [form] = useState(() => new GoodsDraft(kind, { ...params, isEdit }, screen));
  useEffect(() => void form.open(), [form]);

  // Both stay null until the form is ready and its media part is shown; a null ref counts as not
  // uploading.
  const film = useRef<MediaUploaderRef>(null);
  const pictures = useRef<MediaUploaderRef>(null);
  /** What is still on its way would be missing in what is saved. */
  const isUploading = () => [film, pictures].some(({ current }) => current?.showProgress());

  const saveDraft = () => {
    if (isUploading()) return;
    void answer(async () => {
      // A draft that couldn't be stored leaves the screen open, so what was typed isn't lost.
      if (!(await form.saveDraft())) return Toast.show('保存草稿失败');
      Toast.show('保存草稿成功');
      screen.close();
    });
  };
  // Existing goods have no draft, so changes to them are left without a question. Reading
  // isModified during render makes the observer render again on the first change, which gives the
  // leave handler its new value.
  const asksFirst = form.isNew && form.isModified;
  const leave = useLeaveQuestion(() => {
    if (!asksFirst) return screen.close();
    ShopDialog.confirm({
      contentText: '您正在编辑的商品信息还未保存，是否需要保存为草稿',
      cancelText: '取消',
      confirmText: '确定',
      confirmPress: saveDraft,
      // Refusing also removes a draft stored earlier, so the next new goods start without that
      // question; for a copy, dropDraft leaves it alone.
      cancelPress: () => {
        void form.dropDraft();
        screen.close();
      },
    });
  }, asksFirst);

  // Uploads come first, then the first fault found in the form, and then the request. If the save
  // throws, the success toast and the closing are skipped and the form stays.
  const save = () => {
    if (isUploading()) return;
    if (form.fault) return Toast.show(form.fault);
    void answer(async () => {
      await form.save();
      Toast.show(form.isNew ? kind.created : '保存成功');
      screen.close();
    });
  };

  const isRegular = kind.source_type === 0;
  // Hot and lucky goods keep the general title even when edited.
  const title = isRegular && isEdit ? '编辑商品' : '商品信息';
  // The form waits for ready, so its fields don't begin with values that loading would replace.
  // Going back works meanwhile.
  if (form.state !== 'ready') {
    return (
      <SafeAreaView>
        <ShopHeader title={title} onBack={leave} containerStyle={{ backgroundColor: colors.elbg }} />
        {form.state === 'failed' ? <NetError doRefresh={form.load} /> : <LoadingView.Default />}
      </SafeAreaView>
    );
  }

  // JSX takes a capitalised name as a component and can't look one up by key inside a tag.
  const RestOfForm = forms[kind.source_type];
  // For goods that already exist: without isEdit they are shown for reading, with no button at the
  // foot.
  const button = isEdit ? <BottomBar text="确认保存" onPress={save} /> : null;
  return (
    <FormPage title={title} onBack={leave} foot={form.isNew ? <DraftButtons text="确认创建" onSave={save} onDraft={saveDraft} /> : button}>
      {isRegular && (form.isNew || isEdit) && <NoteBox text={notice} />}
      <MediaPart form={form} film={film} pictures={pictures} />
      <BasicPart form={form} />
      <SalePart form={form} />
      <RestOfForm form={form} />
    </FormPage>
  );
});
