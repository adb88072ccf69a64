/*
 * Shows a task's end time and, while the task runs and its screen is shown, checks each second
 * whether that time has come. Then the text changes and onEnd is called.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useWhileShown } from '~/core/useWhileShown';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import { useStable } from '~/utils/useStable';

export const runningStatus = '进行中';

interface TaskCountdownProps {
  /** In seconds. */
  endTime?: number | string;
  status?: string;
  /** The time has run out while it was shown. */
  onEnd: () => void;
}

/** When a promotion task ends, or has ended. */
export function TaskCountdown({ endTime, status, onEnd }: TaskCountdownProps) {
  // The status is read only at mounting; afterwards the timer alone changes this.
  const [isOver, setOver] = useState(status !== runningStatus);
  const end = useStable(() => {
    setOver(true);
    onEnd();
  });
  useWhileShown(
    useCallback(() => {
      if (isOver || !endTime) return;
      const timer = setInterval(() => {
        // Compares with the clock instead of counting ticks, so time spent covered isn't lost: the
        // first tick after the return notices the end.
        if (Date.now() / 1000 < Number(endTime)) return;
        clearInterval(timer);
        end();
      }, 1000);
      return () => clearInterval(timer);
    }, [isOver, endTime]),
  );

  if (!endTime) return null;
  const time = datefmt(endTime, 'yyyy-MM-dd hh:mm');
  return (
    <Text numberOfLines={1} style={[styles.text, isOver && styles.over]}>
      {isOver ? `已于  ${time}  结束` : `${time}  结束`}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 11, color: colors.theme }, over: { color: colors.content } });
