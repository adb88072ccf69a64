/*
 * Draws a text field with a search button beside it. The typed text stays in the bar's own state
 * and reaches the caller only when the button is pressed, so typing alone starts no search.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface GoodsSearchBarProps {
  /** Shown while nothing is typed. */
  hitText?: string;
  /**
   * Gets the text just as it was typed, untrimmed, and '' when the field is empty.
   */
  searchBtn?: (text: string) => void;
}

/** Searches a merchant's goods, by its button only. */
export function GoodsSearchBar({ hitText = '请输入关键字搜索', searchBtn = noop }: GoodsSearchBarProps) {
  // Starts empty and is lost when the bar unmounts; a caller can't preset or clear it.
  const [text, setText] = useState('');
  // Font scaling is off for the input, as its box has a fixed height of 34 that larger letters
  // could outgrow.
  return (
    <View style={styles.bar}>
      <View style={styles.box}>
        <PlainImage source={Images.fans_search_gray} style={styles.glass} />
        <TextInput
          value={text}
          onChangeText={setText}
          accessibilityLabel="搜索商品"
          placeholder={hitText}
          placeholderTextColor={colors.searchTipColor}
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          style={styles.input}
        />
      </View>
      <Touchable accessibilityRole="button" onPress={() => searchBtn(text)} containerStyle={styles.button}>
        <Text style={styles.buttonText}>搜索</Text>
      </Touchable>
    </View>
  );
}

/**
 * The box's radius is half its height, for round ends, and the button has the same height.
 */
const styles = StyleSheet.create({
  bar: { paddingLeft: 12, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  box: {
    flex: 1,
    height: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.minebg,
  },
  glass: { width: 14, height: 14 },
  // A browser's input has a width of its own, which would push the button out.
  input: { flex: 1, minWidth: 0, marginLeft: 8, padding: 0, fontSize: 13, color: colors.title },
  button: { height: 34, paddingHorizontal: 14, justifyContent: 'center' },
  buttonText: { fontSize: 14, color: colors.theme },
});
