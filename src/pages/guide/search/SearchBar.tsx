/*
 * Draws a back button, a text field and, if wanted, a search button, and keeps the typed text in
 * its own state. Each change goes to that state and to `onSearch`. The keyboard's submit key and
 * the button share one path, which hands the current text to `onSearchPress`. The parent sets the
 * text only at the start and learns of it afterwards through these callbacks.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { noop } from '~/config/constants';
import { useScreen } from '~/core/useScreen';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface SearchBarProps {
  placeholder?: string;
  /** The text at first. */
  defaultValue?: string;
  /**
   * Without the button, the keyboard's submit key is still there to start a search.
   */
  needSearchBtn?: boolean;
  /** Opens the keyboard at once. */
  needFocus?: boolean;
  /** At every change of the text. */
  onSearch?: (text: string) => void;
  /** The user searches. Never with an empty text. */
  onSearchPress?: (text: string) => void;
}

/** The head of a search screen: the way back and the text to search for. */
export function SearchBar({
  placeholder = '粘贴宝贝标题/输入关键字搜索',
  defaultValue = '',
  needSearchBtn = true,
  needFocus = true,
  onSearch = noop,
  onSearchPress = noop,
}: SearchBarProps) {
  const screen = useScreen();
  // `defaultValue` counts only at the first render; a later change of the prop does not replace
  // what stands in the field.
  const [text, setText] = useState(defaultValue);
  // The callback gets `typed`, not `text`, because the state still holds the former value until
  // the next render: after typing b behind a, `text` is still a while `typed` is ab.
  const change = (typed: string) => {
    setText(typed);
    onSearch(typed);
  };
  // Only the truly empty text is held back. Spaces count as text here, so a receiver that wants
  // none must trim for itself.
  const search = () => {
    if (text !== '') onSearchPress(text);
  };
  return (
    <View style={styles.bar}>
      <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={() => screen.close()} containerStyle={styles.back}>
        <ToviIcon name="back" size={25} color={colors.title} />
      </Touchable>
      <View style={styles.box}>
        <ControlIcon name="search1" size={16} color={colors.searchTipColor} />
        <TextInput
          value={text}
          onChangeText={change}
          onSubmitEditing={search}
          autoFocus={needFocus}
          placeholder={placeholder}
          placeholderTextColor={colors.searchTipColor}
          returnKeyType="search"
          returnKeyLabel="搜索"
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          style={styles.input}
        />
      </View>
      {needSearchBtn && (
        <Touchable accessibilityRole="button" onPress={search} containerStyle={styles.button}>
          <Text>搜索</Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The back and search buttons are as high as the bar, 88, so its full height takes their taps
 * although the box between them is only 64 high.
 */
const styles = StyleSheet.create({
  ...px2dp({
    bar: { height: 88, paddingRight: 20, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    box: {
      flex: 1,
      height: 64,
      paddingHorizontal: 24,
      borderRadius: 32,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.title,
      flexDirection: 'row',
      alignItems: 'center',
    },
    back: { height: 88, paddingHorizontal: 20, justifyContent: 'center' },
    button: { height: 88, paddingLeft: 20, justifyContent: 'center' },
  }),
  // A browser's input has a width of its own, which would push the button out.
  input: { flex: 1, minWidth: 0, marginLeft: 8, padding: 0, fontSize: 14, color: colors.title },
});
