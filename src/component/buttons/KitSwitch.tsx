import { Switch } from 'react-native';

interface KitSwitchProps {
  label: string;
  value: boolean;
  /** The owner flips `value` itself. */
  onChange: (value: boolean) => void;
  disabled?: boolean;
}

// The browser's switch takes its thumb colour for "on" under a name of its own.
const whiteThumb = { thumbColor: '#fff', activeThumbColor: '#fff' };

export const KitSwitch = ({ label, value, onChange, disabled }: KitSwitchProps) => (
  <Switch
    {...whiteThumb}
    accessibilityLabel={label}
    value={value}
    disabled={disabled}
    onValueChange={onChange}
    trackColor={{ false: '#bcbcbc', true: '#ed593e' }}
    ios_backgroundColor="#bcbcbc"
  />
);
