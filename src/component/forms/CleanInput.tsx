import { TextInput, type TextInputProps } from 'react-native';
import { cutText } from '~/utils/cutText';

interface CleanInputProps extends TextInputProps {
  value: string;
  /** What may stand of a typed or pasted text. */
  clean?: (text: string) => string;
  onChangeText: (text: string) => void;
}

/** A text input that cleans what it gets before it cuts it to its `maxLength`. */
export const CleanInput = ({ clean = text => text, maxLength = Infinity, value, onChangeText, ...input }: CleanInputProps) => (
  <TextInput {...input} value={value} onChangeText={text => onChangeText(cutText(clean(text), maxLength, value))} />
);
