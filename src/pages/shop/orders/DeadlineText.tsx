import type { StyleProp, TextStyle } from 'react-native';
import { useSecondsLeft } from '~/core/useSecondsLeft';
import { Text } from '~/theme/Text';
import { durationText, type durationUnits } from './durationText';

interface DeadlineTextProps {
  /** In seconds of the server's clock; 0 for none. */
  time: number;
  /** Of the record that has the deadline. */
  clockLead: number;
  title?: string;
  units?: keyof typeof durationUnits;
  /** Once for each deadline, when it has passed. `deadlineEnds` makes one for lists. */
  onEnd: () => void;
  style?: StyleProp<TextStyle>;
}

export const DeadlineText = (props: DeadlineTextProps) => (props.time > 0 ? <TimeLeft key={props.time} {...props} /> : null);

function TimeLeft({ time, clockLead, title = '还剩:', units = 'card', onEnd, style }: DeadlineTextProps) {
  const left = useSecondsLeft(time + clockLead - Date.now() / 1000, onEnd);
  return left > 0 ? <Text style={style}>{`${title}${durationText(left, units)}`}</Text> : null;
}
