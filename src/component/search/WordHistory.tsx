/*
 * Shows a titled, scrollable list of earlier searches, with a clear button when the caller passes
 * `onClear`. Blank words are filtered out here and exact repeats later in `WordChips`; nothing is
 * trimmed, so `onPick` receives a word just as it was given.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { WordChips } from './WordChips';

interface WordHistoryProps {
  /**
   * Also becomes part of the clear button's accessibility label.
   */
  title?: string;
  words: readonly string[];
  onPick: (word: string) => void;
  /** Without it the words stay. */
  onClear?: () => void;
  /** On the button that clears the history. */
  icon?: ReactNode;
}

/** What the user has searched for before. */
export const WordHistory = ({ title = '历史记录', words, onPick, onClear, icon }: WordHistoryProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.area}>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      {onClear && (
        <Touchable accessibilityRole="button" accessibilityLabel={`清空${title}`} onPress={onClear} containerStyle={styles.clear}>
          {icon ?? <ToviIcon name="sou_deletex" size={20} color={colors.title} />}
        </Touchable>
      )}
    </View>
    <WordChips words={words.filter(word => word.trim())} onPress={onPick} />
  </ScrollView>
);

/**
 * The padding of `clear` widens its touch area, and the negative margin of the same size puts the
 * icon back on the edge of the content.
 */
const styles = StyleSheet.create({
  ...px2dp({
    area: { paddingHorizontal: 30, paddingBottom: 40 },
    head: { height: 100, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    clear: { padding: 20, marginRight: -20 },
  }),
  title: { fontSize: 15, fontWeight: 'bold' },
});
