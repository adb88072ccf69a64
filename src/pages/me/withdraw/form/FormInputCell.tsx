import { useRef } from 'react';
import { type KeyboardTypeOptions, View } from 'react-native';
import { CleanInput } from '~/component/forms/CleanInput';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { withdrawFormStyles as styles } from './withdrawFormStyles';

interface FieldRules {
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  /** Marked without being asked to. */
  isMarked?: boolean;
}

const fields: Partial<Record<string, FieldRules>> = {
  salary_account: { maxLength: 19, keyboardType: 'numeric', isMarked: true },
  bank_account: { maxLength: 19 },
  identity_num: { maxLength: 18 },
  mobile: { maxLength: 11, isMarked: true },
  name: { maxLength: 15 },
  receipt_taxpayer_no: { maxLength: 20, isMarked: true },
  receipt_company_mobile: { maxLength: 18, keyboardType: 'numeric' },
  receipt_bank_number: { maxLength: 19, keyboardType: 'numeric' },
  company_name: { isMarked: true },
  bank_name: { isMarked: true },
  receipt_company_name: { isMarked: true },
};

/** A company's name is written in Chinese characters alone. */
export const cleanCompanyName = (name: string) => name.replace(/[^\u4e00-\u9fa5]/g, '');

export interface FormInputCellProps {
  /** The field of the form, which also sets how its text is typed. */
  type: string;
  title?: string;
  value?: string;
  placeholder?: string;
  /** What may stand of a typed text. */
  clean?: (text: string, type: string) => string;
  onChangeText?: (text: string, type: string) => void;
  canEdit?: boolean;
  required?: boolean;
  needLine?: boolean;
}

/** One line of a form. Its owner keeps the text, and may store another one than was typed. */
export function FormInputCell({
  type,
  title = '',
  value = '',
  placeholder = '',
  clean,
  onChangeText,
  canEdit = true,
  required = false,
  needLine = true,
}: FormInputCellProps) {
  const { maxLength = 50, keyboardType = 'default', isMarked = false } = fields[type] ?? {};
  const isEdited = useRef(false);
  const edit = (text: string) => {
    isEdited.current = true;
    onChangeText?.(text, type);
  };
  // A stored text that was only looked at stays as it is.
  const finish = () => {
    if (isEdited.current) onChangeText?.(type === 'company_name' ? cleanCompanyName(value) : value, type);
    isEdited.current = false;
  };
  return (
    <View style={[styles.cell, needLine && styles.cellLine]}>
      <Text style={styles.cellTitle}>
        <Text style={required || isMarked ? styles.required : styles.noMark}>*</Text>
        {title}
      </Text>
      <CleanInput
        aria-label={title}
        value={value}
        clean={text => clean?.(text, type) ?? text}
        onChangeText={edit}
        onBlur={finish}
        placeholder={placeholder}
        placeholderTextColor="#bbb"
        editable={canEdit}
        maxLength={maxLength}
        keyboardType={keyboardType}
        underlineColorAndroid="transparent"
        allowFontScaling={false}
        selectionColor={colors.theme}
        style={[styles.cellValue, styles.input]}
      />
    </View>
  );
}

/** The line with a fixed text. */
export const InfoRow = ({ title, value }: { title: string; value?: string }) => (
  <View style={[styles.cell, styles.cellLine]}>
    <Text style={styles.cellTitle}>{title}</Text>
    <Text style={styles.cellValue}>{value}</Text>
  </View>
);
