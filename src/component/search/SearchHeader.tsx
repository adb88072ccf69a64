import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { SimpleHeader } from '../views/HeaderBar';

interface SearchHeaderProps {
  value: string;
  onChange: (text: string) => void;
  onClear?: () => void;
  /** By the button or by the keyboard. */
  onSearch: () => void;
  onBack: () => void;
  placeholder: string;
  /** False: only the keyboard's key searches. */
  hasButton?: boolean;
  autoFocus?: boolean;
  /** Of the text; a long placeholder needs a smaller one. */
  fontSize?: number;
  /** After the button. */
  children?: ReactNode;
}

/** The head of a search screen: the way back, the text to search for, and the button. */
export const SearchHeader = ({
  value,
  onChange,
  onClear = () => onChange(''),
  onSearch,
  onBack,
  placeholder,
  hasButton = true,
  autoFocus,
  fontSize = 13,
  children,
}: SearchHeaderProps) => (
  <SimpleHeader
    containerStyle={styles.header}
    leftComponent={
      <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={onBack} containerStyle={styles.back}>
        <Image source={Images.left_searchArrow} style={styles.arrow} />
      </Touchable>
    }
    centerComponent={
      <View style={styles.box}>
        <Image source={Images.fans_search_gray} style={styles.glass} />
        <TextInput
          value={value}
          autoFocus={autoFocus}
          onChangeText={onChange}
          onSubmitEditing={onSearch}
          placeholder={placeholder}
          placeholderTextColor={colors.searchTipColor}
          returnKeyType="search"
          autoCapitalize="none"
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          style={[styles.input, { fontSize }]}
        />
        {value !== '' && (
          <Touchable accessibilityRole="button" accessibilityLabel="清空" onPress={onClear} containerStyle={styles.clear}>
            <Image source={Images.d1} style={styles.glass} />
          </Touchable>
        )}
      </View>
    }
    rightComponent={
      <View style={styles.tools}>
        {hasButton && (
          <Touchable accessibilityRole="button" onPress={onSearch} containerStyle={styles.button}>
            <Text style={styles.buttonText}>搜索</Text>
          </Touchable>
        )}
        {children}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  // In place of `hitSlop`, which a browser does not know.
  back: { margin: -15, padding: 15 },
  arrow: { width: 22, height: 22, marginLeft: -6 },
  // A browser's input has a width of its own, which would push the button out.
  input: { flex: 1, minWidth: 0, marginHorizontal: 8, padding: 0, color: colors.title },
  clear: { margin: -10, padding: 10 },
  tools: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  buttonText: { fontSize: 13, color: '#fff' },
  ...px2dp({
    box: {
      height: 64,
      marginHorizontal: 20,
      paddingHorizontal: 24,
      borderRadius: 32,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
    glass: { width: 28, height: 28 },
    button: { paddingHorizontal: 24, paddingVertical: 12, borderRadius: 30, backgroundColor: colors.title },
  }),
});
