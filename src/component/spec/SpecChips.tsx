/*
 * Keeps a spec choice and draws it as rows of chips. A press goes with its index to `pressFirst`
 * or `pressSecond`, and the resulting step goes up through `onStep`. `take` stores it or shows the
 * refusal, and the new choice comes back down as a prop. The rows hold no state of their own, so
 * `list` and `choice` must belong together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { PlatformTouchable } from '../buttons/PlatformTouchable';
import { type GoodsSpecItem, isGroup, isInStock, pressFirst, pressSecond, type SpecChoice, type SpecStep, secondRow } from './specChoice';

/** A choice of specs; refused steps are told. */
export function useSpecChoice(start: () => SpecChoice) {
  const [choice, setChoice] = useState(start);
  // A text leaves the choice as it was. `setChoice` is handed out too, for replacing the choice
  // without a step.
  const take = (step: SpecStep) => (typeof step === 'string' ? Toast.show(step) : setChoice(step));
  return { choice, setChoice, take };
}

interface SpecChipsProps {
  list: readonly GoodsSpecItem[];
  choice: SpecChoice;
  onStep: (step: SpecStep) => void;
}

/** The values to choose from, in one row or two. */
export function SpecChips({ list, choice, onStep }: SpecChipsProps) {
  // The first combination gives the titles for the whole list, and the first entry alone decides
  // whether there is a second row. The entries must therefore share the same dimensions.
  const firstSku = isGroup(list[0]) ? list[0].children[0] : list[0];
  // While no first value is chosen, the second row shows the combinations of the first entry, but
  // `pressSecond` refuses them. Only this row sets `grey`; sold-out chips of the first row keep
  // their text colour.
  return (
    <>
      <ChipRow
        title={firstSku?.spec_info?.[0]?.spec_text}
        chips={list.map(item => ({
          label: item.name || (isGroup(item) ? item.children[0] : item)?.spec_info?.[0]?.spec_value,
          inStock: isInStock(item),
        }))}
        chosen={choice.first}
        onPress={index => onStep(pressFirst(list, choice, index))}
      />
      {isGroup(list[0]) && (
        <ChipRow
          title={firstSku?.spec_info?.[1]?.spec_text}
          chips={secondRow(list, choice.first).map(child => ({
            label: child.spec_info?.[1]?.spec_value,
            inStock: isInStock(child),
            grey: !isInStock(child),
          }))}
          chosen={choice.second}
          onPress={index => onStep(pressSecond(list, choice, index))}
        />
      )}
    </>
  );
}

interface ChipRowProps {
  title?: string;
  /**
   * `inStock` changes the look and does not block the press, so that the user is told why it is
   * refused.
   */
  chips: { label?: string; inStock: boolean; grey?: boolean }[];
  /**
   * -1 matches no index and leaves the row without a chosen chip.
   */
  chosen: number;
  onPress: (index: number) => void;
}

function ChipRow({ title, chips, chosen, onPress }: ChipRowProps) {
  return (
    <View>
      <Text style={styles.heading}>{title}</Text>
      <View style={styles.chips}>
        {chips.map(({ label, inStock, grey }, index) => {
          const isChosen = index === chosen;
          // The chosen style comes last and overrides the dashed one, because a wanted combination
          // can be chosen even when it is sold out.
          return (
            <PlatformTouchable
              // biome-ignore lint/suspicious/noArrayIndexKey: the row is known by its places
              key={index}
              accessibilityState={{ selected: isChosen }}
              onPress={() => onPress(index)}
              style={[styles.chip, !inStock && styles.chipEmpty, isChosen && styles.chipChosen]}
            >
              <Text style={[styles.chipText, grey && styles.chipTextGrey, isChosen && styles.chipTextChosen]}>{label}</Text>
            </PlatformTouchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Empty and chosen chips keep the border width of the plain chip, so a chip does not change size
 * with its state.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      heading: { marginTop: 15, fontSize: 14 },
      chips: { flexDirection: 'row', flexWrap: 'wrap' },
      chip: {
        marginTop: 10,
        marginRight: 10,
        paddingHorizontal: 14,
        paddingVertical: 6,
        borderRadius: 4,
        borderWidth: 1,
        borderColor: colors.minebg,
        backgroundColor: colors.minebg,
      },
      chipEmpty: { borderStyle: 'dashed', borderColor: colors.content, backgroundColor: colors.elbg },
      chipChosen: { borderStyle: 'solid', borderColor: colors.theme, backgroundColor: '#FDEEEB' },
      chipText: { fontSize: 13, color: colors.title },
      chipTextGrey: { color: colors.content },
      chipTextChosen: { color: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
);
