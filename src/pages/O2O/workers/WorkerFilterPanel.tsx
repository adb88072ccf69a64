/*
 * Lets the user mark a gender and a range of years in a sheet, and hands the marks to the caller.
 * Marks are kept in the panel's own state while the user taps, and leave it only through
 * `onSubmit`, or as the empty filter through `onReset`. Neither button closes the sheet by itself:
 * the caller does that with `visible`. Both groups are drawn by `Tags`, which knows only places in
 * a list, so the gender is converted on the way in and on the way out.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BorderButton } from '~/component/buttons/Button';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { navigationBarHeight, statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface WorkerFilter {
  /**
   * 1 is the first entry of `genders` and 2 the second, so the value is one more than the place.
   * Undefined means no restriction.
   */
  gender?: 1 | 2;
  /** Place among the ranges of years. */
  band?: number;
}

/**
 * Names both keys with undefined. Spread over an existing filter, it therefore clears both marks,
 * which an empty object would not do.
 */
export const noFilter: WorkerFilter = { gender: undefined, band: undefined };

const genders = ['男', '女'];
/**
 * The order is part of the meaning, since `band` holds the place: '3-5年' is 2. Place 0 is a real
 * choice, so a reader of `band` has to compare with undefined and not test for truth.
 */
const bands = ['1年以下', '1-3年', '3-5年', '5年以上'];

interface WorkerFilterPanelProps {
  visible: boolean;
  /** Without an answer: the marks stay, and show again the next time. */
  onClose: () => void;
  onReset: (filter: WorkerFilter) => void;
  onSubmit: (filter: WorkerFilter) => void;
}

/** Gender and years of work, one of each at most, in a sheet at the right edge. */
export function WorkerFilterPanel({ visible, onClose, onReset, onSubmit }: WorkerFilterPanelProps) {
  // Starts empty and isn't fed by a prop, so a filter that the caller holds from elsewhere doesn't
  // appear as marks.
  const [marks, setMarks] = useState(noFilter);
  const reset = () => {
    setMarks(noFilter);
    // Passes the constant and not `marks`, which still holds the old values in this render after
    // `setMarks`.
    onReset(noFilter);
  };
  // Place 0 becomes 1 and place 1 becomes 2. Pressing the marked gender again removes it: with
  // `gender` 2, a press on place 1 gives 2 again, which equals the mark, and so sets undefined.
  // The band is carried over by the spread.
  const markGender = (index: number) => {
    const gender = index === 0 ? 1 : 2;
    setMarks({ ...marks, gender: marks.gender === gender ? undefined : gender });
  };
  return (
    <ModalLayer visible={visible} align="right" dim="rgba(55,55,55,0.6)" onBackdrop={onClose} onBack={onClose}>
      <View style={styles.panel}>
        <ScrollView contentContainerStyle={styles.content}>
          <Tags title="员工性别" names={genders} chosen={marks.gender && marks.gender - 1} onPress={markGender} />
          <View style={styles.divider} />
          <Tags
            title="工作经验"
            names={bands}
            chosen={marks.band}
            onPress={band => setMarks({ ...marks, band: marks.band === band ? undefined : band })}
          />
        </ScrollView>
        <View style={styles.buttons}>
          <BorderButton
            text="重置"
            onPress={reset}
            borderRadius={20}
            borderColor="#F1993D"
            style={styles.reset}
            textStyle={styles.resetText}
          />
          <Touchable accessibilityRole="button" onPress={() => onSubmit(marks)} containerStyle={styles.submit}>
            <Orange style={styles.orangeButton}>
              <Text style={styles.white}>确定</Text>
            </Orange>
          </Touchable>
        </View>
      </View>
    </ModalLayer>
  );
}

/**
 * The gradient shared by the submit button and the marked tags; size and rounding come from the
 * caller's `style`.
 */
const Orange = ({ style, children }: { style: object; children: React.ReactNode }) => (
  <LinearGradient colors={['#FCAC55', '#F1993D']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={style}>
    {children}
  </LinearGradient>
);

interface TagsProps {
  title: string;
  names: readonly string[];
  /**
   * A place in `names`. Undefined equals no index, so nothing is marked then.
   */
  chosen?: number;
  onPress: (index: number) => void;
}

/**
 * Holds no state: it draws the mark from `chosen` and reports each press, including one on the
 * marked tag, which lets the parent treat it as a removal. The names serve as keys and must differ
 * within a group.
 */
const Tags = ({ title, names, chosen, onPress }: TagsProps) => (
  <>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.tags}>
      {names.map((name, index) => (
        <Touchable key={name} accessibilityRole="button" aria-selected={index === chosen} onPress={() => onPress(index)}>
          {index === chosen ? (
            <Orange style={styles.tag}>
              <Text style={styles.white}>{name}</Text>
            </Orange>
          ) : (
            <View style={[styles.tag, styles.plain]}>
              <Text style={styles.grey}>{name}</Text>
            </View>
          )}
        </Touchable>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  panel: { width: 270, flex: 1, paddingBottom: navigationBarHeight, backgroundColor: colors.elbg },
  content: { paddingTop: statusBarHeight() + 12, paddingHorizontal: 16 },
  title: { marginTop: 12, marginBottom: 12, fontSize: 15, fontWeight: 'bold' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tag: { width: 72, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  plain: { backgroundColor: '#F7F7F7' },
  grey: { fontSize: 13, color: '#9A9A9A' },
  white: { fontSize: 14, color: '#fff' },
  divider: { height: StyleSheet.hairlineWidth, marginTop: 20, marginBottom: 8, backgroundColor: colors.lineTip },
  buttons: { padding: 16, flexDirection: 'row', gap: 12 },
  reset: { flex: 1, height: 40 },
  resetText: { fontSize: 14, color: '#F1993D' },
  submit: { flex: 1 },
  orangeButton: { height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
