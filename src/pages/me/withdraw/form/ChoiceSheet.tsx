/*
 * Draws a bottom sheet of radio choices and holds no state itself. Pressing a choice hands the
 * owner a new list, and the mark moves only when that list comes back as selectData. The backdrop,
 * the back button and the confirm bar share one path, which first reports the chosen index and
 * then calls the matching callback, where the owner is expected to set isVisible to false.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { noop } from '~/config/constants';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ConfirmBar } from './WithdrawPage';

export interface Choice {
  /** What the choice stands for. */
  index: number | string;
  name: string;
  /** It is the chosen one. */
  isSwitch: boolean;
}

interface ChoiceSheetProps {
  isVisible?: boolean;
  title?: string;
  /**
   * At most one choice should be marked, since only the first marked one is reported. Each index
   * must be unique because it is the React key.
   */
  selectData?: Choice[];
  /**
   * Gets the whole list with the new mark, not just the picked choice.
   */
  selectDataPress?: (choices: Choice[]) => void;
  /** Gets what was chosen, when anything was, before the sheet is to be closed. */
  onBackPress?: (index: Choice['index']) => void;
  /**
   * Called for the confirm bar as well as for a press outside the sheet.
   */
  onBackdropPress?: () => void;
  onBackButtonPress?: () => void;
}

/** One choice of several, kept by its owner, who also closes the sheet. Every way out confirms the choice. */
export function ChoiceSheet({
  isVisible = false,
  title = '',
  selectData = [],
  selectDataPress = noop,
  onBackPress = noop,
  onBackdropPress = noop,
  onBackButtonPress = noop,
}: ChoiceSheetProps) {
  // Builds a handler, so calling it while drawing reports nothing yet. The choice is looked up at
  // the press, in the list of the latest drawing.
  const leave = (close: () => void) => () => {
    const chosen = selectData.find(choice => choice.isSwitch);
    // Tests the choice and not its index, so that an index of 0 or an empty text is reported too.
    if (chosen) onBackPress(chosen.index);
    close();
  };
  // Marks by object identity, so picked must be an element of the current selectData; an equal
  // copy would leave nothing marked. The choices are copied, which leaves the owner's list
  // unchanged, and pressing the chosen one again keeps it chosen.
  const choose = (picked: Choice) => selectDataPress(selectData.map(choice => ({ ...choice, isSwitch: choice === picked })));
  return (
    <ModalLayer
      visible={isVisible}
      align="bottom"
      dim="rgba(0,0,0,0.65)"
      onBackdrop={leave(onBackdropPress)}
      onBack={leave(onBackButtonPress)}
    >
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <Text style={styles.title}>{title}</Text>
        <ScrollView style={styles.choices} alwaysBounceVertical={false}>
          {selectData.map(choice => (
            <Touchable
              key={choice.index}
              role="radio"
              aria-checked={choice.isSwitch}
              onPress={() => choose(choice)}
              containerStyle={styles.choice}
            >
              <Text style={styles.name}>{choice.name}</Text>
              {choice.isSwitch ? <Image source={Images.o2o_chosen} style={styles.mark} /> : <View style={[styles.mark, styles.ring]} />}
            </Touchable>
          ))}
        </ScrollView>
        <ConfirmBar title="确定" onPress={leave(onBackdropPress)} />
      </Pressable>
    </ModalLayer>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      sheet: {
        maxHeight: '100%',
        borderTopLeftRadius: 12,
        borderTopRightRadius: 12,
        overflow: 'hidden',
        cursor: 'auto',
        backgroundColor: colors.elbg,
      },
      title: { paddingVertical: 16, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
      choices: { flexGrow: 0, flexShrink: 1, marginBottom: 16 },
      choice: { height: 50, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
      name: { fontSize: 15 },
      mark: { width: 20, height: 20 },
      ring: { borderWidth: 1, borderColor: '#ccc', borderRadius: 10 },
    },
    { uiWidthPx: 375 },
  ),
);
