import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { WordChips } from '~/pages/guide/search/WordChips';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { listOf } from '~/utils/replies';
import { Storage } from '~/utils/storage';

export interface OrderSearchParams {
  /** Of the mall or of local life. */
  type: 'zy' | 'oto';
  /** Whose orders the list showed; handed back to it. */
  myTabIndex?: number;
}

const lists = { zy: 'MyZYOrderPage', oto: 'MyOTOOrderPage' };

/** Opens an order list anew with a keyword, and remembers the keywords. */
export default function OrderSearch({ route }: ScreenProps<{ OrderSearchPage: OrderSearchParams }, 'OrderSearchPage'>) {
  const { type = 'zy', myTabIndex } = route.params ?? {};
  const key = `${type}_order_search`;
  const screen = useScreen();
  const [text, setText] = useState('');
  const [words, setWords] = useState<readonly string[]>([]);
  useEffect(() => {
    void Storage.get(key).then(stored => setWords(listOf<string>(stored)));
  }, [key]);

  const search = () => {
    const keyword = text.trim();
    // The list may have grown in another search below or above this one.
    if (keyword) void Storage.unshift(key, keyword).then(stored => stored && setWords(stored));
    navigationService.goToRoute(lists[type], { keyword, myTabIndex });
  };
  const clear = () => {
    setWords([]);
    void Storage.delete(key);
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <View style={styles.bar}>
        <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={() => screen.close()} containerStyle={styles.back}>
          <ControlIcon name="angle-left" size={25} color={colors.title} />
        </Touchable>
        <View style={styles.box}>
          <ControlIcon name="search1" size={15} color={colors.searchTipColor} />
          <TextInput
            value={text}
            onChangeText={setText}
            placeholder="输入关键词搜索"
            placeholderTextColor={colors.searchTipColor}
            underlineColorAndroid="transparent"
            allowFontScaling={false}
            style={styles.input}
          />
          {text !== '' && (
            <Touchable accessibilityRole="button" accessibilityLabel="清空" onPress={() => setText('')} containerStyle={styles.clear}>
              <ControlIcon name="times-circle" size={16} color={colors.searchTipColor} />
            </Touchable>
          )}
        </View>
        <Touchable accessibilityRole="button" onPress={search} containerStyle={styles.button}>
          <Text style={styles.buttonText}>搜索</Text>
        </Touchable>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.area}>
        <View style={styles.head}>
          <Text style={styles.title}>历史搜索记录</Text>
          <Touchable accessibilityRole="button" accessibilityLabel="清空历史搜索记录" onPress={clear} containerStyle={styles.clear}>
            <ToviIcon name="sou_deletex" size={20} color={colors.title} />
          </Touchable>
        </View>
        <WordChips words={words} onPress={setText} />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    bar: { height: 88, paddingRight: 24, flexDirection: 'row', alignItems: 'center' },
    back: { height: 88, paddingHorizontal: 24, justifyContent: 'center' },
    box: { flex: 1, height: 60, paddingLeft: 24, flexDirection: 'row', alignItems: 'center', borderRadius: 30, backgroundColor: '#F4F4F4' },
    clear: { padding: 16 },
    button: {
      marginLeft: 16,
      height: 60,
      paddingHorizontal: 28,
      justifyContent: 'center',
      borderRadius: 30,
      backgroundColor: colors.title,
    },
    area: { paddingHorizontal: 30, paddingBottom: 40 },
    head: { height: 100, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  }),
  // A browser's input has a width of its own, which would push the button out.
  input: { flex: 1, minWidth: 0, marginLeft: 6, padding: 0, fontSize: 14, color: colors.title },
  buttonText: { fontSize: 13, color: '#fff' },
  title: { fontSize: 15, fontWeight: 'bold' },
});
