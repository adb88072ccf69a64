/*
 * Lets one date picker serve both ends of a range: two tabs in its head say which end the next
 * confirmation sets. The range is held here and goes to the owner whole after each confirmation,
 * so the owner has to expect a range with one side still 0.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitDatePickerModal, type KitDatePickerModalProps } from '~/component/pickers/KitDatePickerModal';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';

/** In seconds; 0 for a side that isn't chosen yet. */
export interface DateRange {
  startTimeStamp: number;
  endTimeStamp: number;
}

/**
 * `head` and `sureClick` are filled in by the component itself, so the owner can't pass the
 * picker's own.
 */
interface DateRangePickerProps extends Omit<KitDatePickerModalProps, 'sureClick' | 'pickerTitle' | 'head'> {
  /** Told of every side that is confirmed. */
  sureClick?: (range: DateRange) => void;
}

/**
 * The order of the keys is the order of the tabs; the texts stand in until a day is chosen.
 */
const sides = { startTimeStamp: '开始时间', endTimeStamp: '结束时间' };
/**
 * In milliseconds, about 1095.4 days.
 */
const about3Years = 94642693196;
/**
 * Taken once when the module loads, so the default limits don't shift from one render to the next.
 */
const loaded = Date.now();

/** The content of a sheet for choosing the two ends of a time, one after the other. Its owner closes the sheet. */
export function DateRangePicker({
  minimumDate = new Date(loaded - about3Years),
  maximumDate = new Date(loaded + about3Years),
  sureClick = noop,
  ...picker
}: DateRangePickerProps) {
  const [range, setRange] = useState<DateRange>({ startTimeStamp: 0, endTimeStamp: 0 });
  // Changes only when a tab is pressed. Confirming leaves it, so a second confirmation replaces
  // the same side.
  const [active, setActive] = useState<keyof DateRange>('startTimeStamp');
  const confirm = (date: Date) => {
    // Milliseconds are cut off, but the time of day stays: 14:30:15.900 is kept as 14:30:15 and
    // not as midnight.
    const next = { ...range, [active]: Math.floor(date.getTime() / 1000) };
    setRange(next);
    // Passes `next`, since `range` still holds the old value until the next render.
    sureClick(next);
  };
  const head = (
    <View style={styles.sides}>
      {(Object.keys(sides) as (keyof DateRange)[]).map(side => (
        <Touchable
          key={side}
          accessibilityRole="tab"
          aria-selected={side === active}
          onPress={() => setActive(side)}
          containerStyle={styles.side}
        >
          <Text style={side !== active && styles.idle}>{range[side] ? datefmt(range[side], 'yyyy年MM月dd日') : sides[side]}</Text>
          <View style={[styles.line, side === active && styles.activeLine]} />
        </Touchable>
      ))}
    </View>
  );
  // The owner's props come first, so that the limits, head and handler set here win over them.
  return <KitDatePickerModal {...picker} minimumDate={minimumDate} maximumDate={maximumDate} head={head} sureClick={confirm} />;
}

const styles = StyleSheet.create({
  sides: { flex: 1, flexDirection: 'row', gap: 20 },
  side: { paddingTop: 6, alignItems: 'center' },
  idle: { color: colors.content },
  line: { marginTop: 4, width: 30, height: 2 },
  activeLine: { backgroundColor: colors.title },
});
