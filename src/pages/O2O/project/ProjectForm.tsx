/*
 * Draws one project in three sections: customer, work with payment, and warranty. The draft
 * belongs to the caller; every edit leaves through onChange as a function from the held draft to
 * the next one, and the sole state here is which sheet is open. Small helpers build the props that
 * are spread into the rows, so typed rows, number rows and chosen rows each behave alike. A chosen
 * row opens a sheet, and the pick made there closes the sheet and updates the draft. Without
 * onChange the same rows are drawn for reading.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { RegionPickerModal } from '~/component/area/RegionPickerModal';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { FormSection } from '~/component/forms/FormSection';
import { PillButton } from '~/component/modals/PromptCard';
import { KitColumnPickerModal } from '~/component/pickers/KitColumnPickerModal';
import { KitDatePickerModal } from '~/component/pickers/KitDatePickerModal';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import { FormCell } from './FormCell';
import {
  amountText,
  canDropInstalment,
  digitsOnly,
  formLabel,
  mostInstalments,
  type ProjectDraft,
  totalOf,
  withFewerInstalments,
  withMoreInstalments,
  withPayType,
  withRegion,
} from './projectDraft';
import type { ProjectOrder } from './projectOrderApi';
import { payTypes, payTypeText } from './projectRules';

interface ProjectFormProps {
  draft: ProjectDraft;
  /** Without it the form only shows. */
  onChange?: (change: (draft: ProjectDraft) => ProjectDraft) => void;
  /** Of an order that exists: the warranty begins when the shop confirms that the work is done. */
  order?: Pick<ProjectOrder, 'price' | 'has_confirm_complete' | 'warranty_start_day' | 'warranty_end_day'>;
}

/**
 * One value names the open sheet, so two can't be open together. The date and payment pickers
 * share one ModalLayer, while the region picker brings its own modal.
 */
type Sheet = 'region' | 'date' | 'payType';
/**
 * The mapped type turns each text or number field into its own name and the rest into never, so a
 * list such as instalments can't be given to a typed row. 'price' is added by hand and is accepted
 * whatever type the draft gives it.
 */
type TypedField = { [Name in keyof ProjectDraft]: ProjectDraft[Name] extends string | number ? Name : never }[keyof ProjectDraft] | 'price';

/**
 * Takes seconds, which is how the draft and the order hold their days. Zero or less counts as no
 * day and gives empty text, where formatting it would show a date around 1970.
 */
const day = (seconds: number) => (seconds > 0 ? datefmt(seconds, 'yyyy-MM-dd') : '');
/**
 * Limits the input and also feeds the counter below it, so 12 characters read as 12/300 and the
 * two can't disagree.
 */
const longestContent = 300;

/** Customer, work, payment and warranty of a project. */
export function ProjectForm({ draft, onChange, order }: ProjectFormProps) {
  // Undefined means that no sheet is open.
  const [sheet, setSheet] = useState<Sheet>();
  // Whether onChange was passed is the one switch between filling in and viewing; the rows, the
  // text box and the instalment buttons all follow it.
  const canEdit = onChange !== undefined;
  const { pay_type, instalments, content } = draft;

  // Merges into the draft that is held when the update runs, not the one this render drew, so two
  // quick edits to different fields both survive. Does nothing in a form that only shows.
  const change = (fields: Partial<ProjectDraft>) => onChange?.(held => ({ ...held, ...fields }));
  // For picks from a sheet: closes it, then sends the update. Dismissing a sheet goes through
  // close instead and leaves the draft as it was.
  const choose = (update: (held: ProjectDraft) => ProjectDraft) => {
    setSheet(undefined);
    onChange?.(update);
  };
  const close = () => setSheet(undefined);

  // Later props win over a spread, which is how the heading row of the work description can switch
  // canEdit off again.
  const row = { required: canEdit, canEdit };
  // Shows a number as text and a missing value as an empty string, so the input always has a
  // string to hold. An edit is stored as the text itself: a duration read as the number 30 goes
  // back as '30' once typed.
  const typedRow = (field: TypedField) => ({
    ...row,
    value: String(draft[field] ?? ''),
    onChangeText: (text: string) => change({ [field]: text }),
  });
  // A typed row that also hands the cell a digit filter, a length limit and the numeric keyboard.
  const numberRow = (field: TypedField, maxLength: number) => ({
    ...typedRow(field),
    maxLength,
    filter: digitsOnly,
    keyboardType: 'numeric' as const,
  });
  // Holds no value and no onChangeText. The single price takes both from typedRow, which is spread
  // before this and keeps them; each instalment row passes its own.
  const amountRow = { ...row, placeholder: '请输入金额', unit: '元', maxLength: 11, filter: amountText, keyboardType: 'numeric' as const };
  // In a form that only shows there is no onPress, so its sheet can't be opened.
  const chosenRow = (opened: Sheet) => ({ ...row, nextIcon: canEdit, onPress: canEdit ? () => setSheet(opened) : undefined });
  // Builds a new list with one place replaced: ['100', '200', '300'] with place 1 and text '250'
  // becomes ['100', '250', '300']. A place outside the list changes no amount.
  const changeInstalment = (place: number, text: string) =>
    onChange?.(held => ({ ...held, instalments: held.instalments.map((amount, index) => (index === place ? text : amount)) }));

  // Payment type 1 shows one price row, and type 2 adds the instalment buttons while editing. The
  // total appears from two instalments on: an existing order shows its own price, a new draft the
  // sum of its amounts. The date picker works in milliseconds, so start_day is multiplied by 1000
  // going in, then divided and floored coming out: 1700000000999 is kept as 1700000000. The
  // payment picker counts from 0 but pay_type from 1, so type 2 is selected as index 1, and
  // picking index 0 stores type 1.
  return (
    <>
      <FormSection title="客户信息">
        <FormCell {...typedRow('name')} title="姓名" placeholder="请填写姓名" maxLength={15} />
        <FormCell {...numberRow('mobile', 11)} title="电话" placeholder="请输入电话" />
        <FormCell {...chosenRow('region')} title="项目区域" placeholder="请选择项目区域" value={draft.addressName} />
        <FormCell {...typedRow('address')} title="项目地址" placeholder="请输入项目地址" maxLength={50} needLine={false} />
      </FormSection>
      <FormSection title="项目信息">
        <FormCell {...chosenRow('date')} title="开工日期" placeholder="请选择开工日期" value={day(draft.start_day)} />
        <FormCell {...numberRow('construction_days', 4)} title="工期" placeholder="请输入工期天数" unit="天" />
        <FormCell {...row} canEdit={false} title="施工内容" needLine={false} />
        <View style={styles.content}>
          {canEdit ? (
            <>
              <TextInput
                allowFontScaling={false}
                accessibilityLabel="施工内容"
                multiline
                maxLength={longestContent}
                value={content}
                onChangeText={text => change({ content: text })}
                placeholder="请输入施工内容"
                placeholderTextColor={colors.content}
                style={[styles.contentText, styles.contentInput]}
              />
              <Text style={styles.count}>{`${content.length}/${longestContent}`}</Text>
            </>
          ) : (
            <Text selectable style={styles.contentText}>
              {content}
            </Text>
          )}
        </View>
        <FormCell {...chosenRow('payType')} title="付款方式" value={payTypeText(pay_type)} />
        {pay_type === 1 && <FormCell {...typedRow('price')} {...amountRow} title="金额" needLine={false} />}
        {instalments.map((amount, index) => (
          <FormCell
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state of their own
            key={index}
            {...amountRow}
            title={formLabel(index, instalments.length)}
            value={String(amount ?? '')}
            onChangeText={text => changeInstalment(index, text)}
          />
        ))}
        {canEdit && pay_type === 2 && <InstalmentButtons draft={draft} onChange={onChange} />}
        {instalments.length > 1 && (
          <FormCell canEdit={false} title="总计" value={String(order ? order.price : totalOf(draft))} unit="元" needLine={false} />
        )}
      </FormSection>
      <FormSection title="保修期限">
        <FormCell {...numberRow('warranty_months', 4)} title="保修时长" placeholder="请输入保修时长" unit="个月" needLine={false} />
        {order?.has_confirm_complete && (
          <>
            <FormCell canEdit={false} title="保修开始时间" value={day(order.warranty_start_day)} needLine={false} />
            <FormCell canEdit={false} title="保修结束时间" value={day(order.warranty_end_day)} needLine={false} />
          </>
        )}
      </FormSection>

      <RegionPickerModal
        visible={sheet === 'region'}
        setModalVisible={close}
        isNeed={false}
        value={draft.addressName}
        addressCode={draft.addressCode}
        commitFun={region => choose(held => withRegion(held, region))}
      />
      <ModalLayer visible={sheet === 'date' || sheet === 'payType'} align="bottom" onBackdrop={close} onBack={close}>
        {sheet === 'date' ? (
          <KitDatePickerModal
            mode="date"
            pickerTitle="选择开工日期"
            nowDate={new Date(draft.start_day * 1000)}
            sureClick={date => choose(held => ({ ...held, start_day: Math.floor(date.getTime() / 1000) }))}
          />
        ) : (
          <KitColumnPickerModal
            title="选择付款方式"
            pickerList={payTypes}
            selectedValue={pay_type - 1}
            onComfig={index => choose(held => withPayType(held, index + 1))}
          />
        )}
      </ModalLayer>
    </>
  );
}

/**
 * Both props are required: the form draws this under its canEdit check, which also tells the
 * compiler that onChange is there.
 */
function InstalmentButtons({ draft, onChange }: Required<Pick<ProjectFormProps, 'draft' | 'onChange'>>) {
  const count = draft.instalments.length;
  // Equality is enough as long as no draft holds more than mostInstalments; with more than that
  // the add button would become live again.
  const isFull = count === mostInstalments;
  // The update functions are passed on as they are, so each works on the held draft and not on the
  // one drawn here.
  const add = usePressGuard(1000, () => onChange(withMoreInstalments));
  const drop = usePressGuard(1000, () => onChange(withFewerInstalments));
  return (
    <View style={styles.buttons}>
      <PillButton
        label={`增加期数(${count}/${mostInstalments})`}
        disabled={isFull}
        onPress={add}
        style={[styles.button, !isFull && styles.live]}
        textStyle={isFull ? styles.off : styles.liveText}
      />
      {canDropInstalment(draft) && <PillButton label="减少期数" onPress={drop} style={styles.button} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { marginBottom: 10, padding: 10, borderRadius: 6, backgroundColor: colors.minebg },
  contentText: { fontSize: 14, lineHeight: 21, color: colors.font },
  contentInput: { height: 100, padding: 0, textAlignVertical: 'top' },
  count: { fontSize: 12, textAlign: 'right', color: colors.content },
  buttons: { paddingVertical: 10, flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  button: { height: 32, paddingHorizontal: 8 },
  live: { borderColor: colors.theme },
  liveText: { color: colors.theme },
  off: { color: colors.flasBtn },
});
