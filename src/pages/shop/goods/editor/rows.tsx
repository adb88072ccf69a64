/*
 * Builds the rows from which the parts of the goods form are put together. Each row reads its
 * value from the shared draft and writes back through it, directly in typed rows and through
 * `onChoose` in those with a picker. Whether a row can be used follows the draft's `isEditable`,
 * so parts needn't check it for each row.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormSection } from '~/component/forms/FormSection';
import type { EditedGoods } from '~/services/shopGoodsService';
import type { Amount } from '~/utils/money';
import { ShopGoodsFormRow, type ShopGoodsFormRowProps } from '../../form/ShopGoodsFormRow';
import type { GoodsDraft } from './GoodsDraft';

export interface PartProps {
  form: GoodsDraft;
}

/** A card of rows. The line under the last one is cut off. */
export const RowsSection = ({ children, title }: { children: ReactNode; title?: string }) => (
  <FormSection title={title} style={styles.card}>
    <View style={styles.rows}>{children}</View>
  </FormSection>
);

/**
 * Keeps the names of fields that accept any text or any amount, so a field limited to a few values
 * can't be given to a typed row. The `-?` stops optional fields from adding undefined to the
 * names.
 */
type TypedField = {
  [Name in keyof EditedGoods]-?: string extends EditedGoods[Name] ? Name : Amount extends EditedGoods[Name] ? Name : never;
}[keyof EditedGoods];

type RowLook = Pick<ShopGoodsFormRowProps, 'title' | 'placeholder' | 'isTip' | 'isTipConter1' | 'isTipConter2'>;

interface InputRowProps
  extends PartProps,
    RowLook,
    Pick<
      ShopGoodsFormRowProps,
      'isTextAll' | 'isTextAllLen' | 'textAllLen' | 'isInteger' | 'nextMaxValue' | 'isInputLeftText' | 'inputLeftText'
    > {
  field: TypedField;
  isNeeded?: boolean;
}

/** A field that is typed while the goods can be changed. */
export const InputRow = observer(function InputRow({ form, field, isNeeded, ...look }: InputRowProps) {
  // A missing value is shown as empty text. What is typed goes into the draft as text, also for
  // amounts.
  return (
    <ShopGoodsFormRow
      {...look}
      isMark={isNeeded && form.isEditable}
      isEdit={form.isEditable}
      content={String(form.goods[field] ?? '')}
      inputPress={text => form.change({ [field]: text })}
    />
  );
});

/**
 * Positions, not stored values, go in and out, so the caller translates both ways.
 */
interface ChoiceRowProps extends PartProps, RowLook {
  title: string;
  names: readonly string[];
  /** -1 while none is chosen. */
  index: number;
  /** In place of the chosen name. */
  content?: string;
  isNeeded?: boolean;
  isFreight?: boolean;
  /** For names that didn't load: asks for them again. */
  retry?: () => void;
  onChoose: (index: number) => void;
}

/** A field that takes one of several values. */
export const ChoiceRow = observer(function ChoiceRow({ form, names, index, content, isNeeded, retry, onChoose, ...look }: ChoiceRowProps) {
  const { isEditable } = form;
  // With `retry` set, the row shows the failure and a press loads again, as there is nothing to
  // pick from. Read-only goods get neither picker nor retry, and an index of -1 leaves the row
  // empty.
  return (
    <ShopGoodsFormRow
      {...look}
      isMark={isNeeded && isEditable}
      rightIcon={isEditable}
      content={isEditable && retry ? '加载失败，点击重试' : (content ?? names[index] ?? '')}
      showPicker={isEditable && !retry}
      rightOnPress={isEditable ? retry : undefined}
      pickerTitle={look.title}
      pickerList={names}
      selectedValue={index}
      onComfig={(chosen: number) => onChoose(chosen)}
    />
  );
});

/**
 * The negative margin pushes the last hairline past the edge of the card, where `overflow` hides
 * it. Both are needed.
 */
const styles = StyleSheet.create({ card: { overflow: 'hidden' }, rows: { marginBottom: -StyleSheet.hairlineWidth } });
