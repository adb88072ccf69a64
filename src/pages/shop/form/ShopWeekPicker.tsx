/*
 * Lists the seven days as checkboxes and hands the whole list to its owner on confirmation. The
 * starting choice is read once, when the component mounts; from then on the ticks live in local
 * state, and nothing reaches the owner before the confirm button is pressed.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { kitImages } from '~/component/kitImages';
import { PickerSheetBar } from '~/component/pickers/PickerSheetBar';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface WeekDayChoice {
  /** 1 is Monday. */
  week: number;
  name: string;
  isSelect: boolean;
}

/** Numbers, or a text in which each digit names a day. */
export type WeekDays = readonly (number | string)[] | string;

export interface ShopWeekPickerProps {
  pickerTitle?: string;
  /** Ticked at first. */
  selectWeek?: WeekDays;
  /**
   * Gets all seven days from Monday to Sunday, ticked or not, so the owner has to filter by
   * isSelect.
   */
  sureClick?: (days: WeekDayChoice[]) => void;
}

const names = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];

/** The content of a sheet for choosing days of the week. Its owner closes the sheet. */
export function ShopWeekPicker({ pickerTitle = '', selectWeek = [], sureClick = noop }: ShopWeekPickerProps) {
  const [days, setDays] = useState(() => {
    // A string is walked character by character: "1,3" gives 1, NaN and 3, and NaN matches no day.
    // An array such as ['2', 5] gives 2 and 5. Numbers outside 1 to 7 are ignored.
    const chosen = Array.from(selectWeek, Number);
    return names.map((name, index) => ({ week: index + 1, name, isSelect: chosen.includes(index + 1) }));
  });
  // Copies the list and the changed day, so a list already handed to the owner isn't altered by
  // later taps.
  const toggle = (week: number) => setDays(days.map(day => (day.week === week ? { ...day, isSelect: !day.isSelect } : day)));
  return (
    <View style={styles.sheet}>
      <PickerSheetBar title={pickerTitle} onConfirm={() => sureClick(days)} />
      {days.map(({ week, name, isSelect }) => (
        <Touchable
          key={week}
          accessibilityRole="checkbox"
          aria-checked={isSelect}
          onPress={() => toggle(week)}
          containerStyle={[styles.day, week > 1 && styles.line]}
        >
          <Text style={styles.name}>{name}</Text>
          <Image source={isSelect ? kitImages.select_on : kitImages.select_off} style={styles.mark} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.elbg },
  day: { height: 46, marginHorizontal: 16, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  name: { fontSize: 15 },
  mark: { width: 18, height: 18 },
});
