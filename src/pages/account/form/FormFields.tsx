import type { ComponentType, ReactNode } from 'react';
import { type ColorValue, View } from 'react-native';
import { SmsCodeButton } from '~/component/sms/SmsCodeButton';
import type { FieldForm } from './FieldForm';
import { FIELD, type FieldKey } from './fieldRules';
import { type FieldInputProps, loginInputs } from './loginInputs';

interface FormFieldsProps {
  form: FieldForm;
  /** Read-only fields by position. */
  fieldsDisabled?: readonly boolean[];
  accent?: ColorValue;
  /** The invite code may stay empty. */
  require_invite_code?: boolean;
  /** Drawn below the invite code in place of its error line. */
  inviter?: ReactNode;
  /** Left out, though the value is still part of the form. */
  hidden?: FieldKey;
}

/** The inputs of a form in the order of its fields. */
export function FormFields({ form, fieldsDisabled = [], accent, require_invite_code, inviter, hidden }: FormFieldsProps) {
  return form.fields.map((key, index) => {
    if (key === hidden) return null;
    const Input: ComponentType<FieldInputProps> = loginInputs[key];
    return (
      <View key={key}>
        <Input
          defaultValue={form.values[key]}
          onChange={value => form.change(key, value)}
          obText={form.errors[key]}
          onBlur={() => form.leave(key)}
          disabled={fieldsDisabled[index]}
          needError={key !== FIELD.INVITE_CODE}
          accent={accent}
          isNew={form.fields.includes(FIELD.SMS_CODE)}
          require_invite_code={require_invite_code}
          smsButton={<SmsCodeButton ref={form.smsButton} asyncDo={form.sendCode} />}
        />
        {key === FIELD.INVITE_CODE && inviter}
      </View>
    );
  });
}
