import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { SimpleHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { WordChips } from '~/pages/guide/search/WordChips';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ShopGoodsList } from '../list/ShopGoodsList';
import { ZyPopoverMenu } from '../ZyPopoverMenu';
import { zySearchStore } from './zySearchStore';

type Props = ScreenProps<{ GoodSearchPage: { keyword?: string } | undefined }, 'GoodSearchPage'>;

/** Searches the self-run mall's goods, from the first search on at every change of the text. */
export default observer(function GoodSearchPage({ route }: Props) {
  const { keyword = '' } = route.params ?? {};
  const screen = useScreen();
  const [given, setGiven] = useState(keyword);
  const [searchText, setSearchText] = useState(keyword);
  const [searches, setSearches] = useState(keyword ? 1 : 0);
  if (keyword !== given) {
    setGiven(keyword);
    setSearchText(keyword);
    if (keyword) setSearches(count => count + 1);
  }
  useEffect(() => void zySearchStore.fetchRecords(), []);

  const search = (text: string) => {
    Keyboard.dismiss();
    setSearchText(text);
    setSearches(searches + 1);
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <SimpleHeader
        containerStyle={styles.header}
        leftComponent={
          <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={() => screen.close()} containerStyle={styles.back}>
            <Image source={Images.left_searchArrow} style={styles.arrow} />
          </Touchable>
        }
        centerComponent={
          <View style={styles.box}>
            <Image source={Images.fans_search_gray} style={styles.glass} />
            <TextInput
              value={searchText}
              onChangeText={setSearchText}
              onSubmitEditing={() => search(searchText)}
              placeholder="粘贴宝贝标题/输入关键字搜索"
              placeholderTextColor={colors.searchTipColor}
              returnKeyType="search"
              underlineColorAndroid="transparent"
              allowFontScaling={false}
              style={styles.input}
            />
            {searchText !== '' && (
              <Touchable
                accessibilityRole="button"
                accessibilityLabel="清空"
                onPress={() => setSearchText('')}
                containerStyle={styles.clear}
              >
                <Image source={Images.d1} style={styles.glass} />
              </Touchable>
            )}
          </View>
        }
        rightComponent={
          <View style={styles.tools}>
            <Touchable accessibilityRole="button" onPress={() => search(searchText)} containerStyle={styles.button}>
              <Text style={styles.buttonText}>搜索</Text>
            </Touchable>
            <ZyPopoverMenu info={{ image: Images.ziying_sangang }} style={styles.menu} />
          </View>
        }
      />
      {searches > 0 ? (
        <ShopGoodsList search={{ keyword: searchText, sort: 0 }} updateList={searches} />
      ) : (
        appStore.isLogin && <History onPick={search} />
      )}
    </SafeAreaView>
  );
});

const History = observer(function History({ onPick }: { onPick: (word: string) => void }) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.history}>
      <View style={styles.historyHead}>
        <Text style={styles.title}>历史记录</Text>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="清空历史记录"
          onPress={() => void zySearchStore.deleteRecords()}
          containerStyle={styles.clear}
        >
          <Image source={Images.sou_delete} style={styles.delete} />
        </Touchable>
      </View>
      <WordChips words={zySearchStore.recordsList.filter(word => word.trim())} onPress={onPick} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  // In place of `hitSlop`, which a browser does not know.
  back: { margin: -15, padding: 15 },
  arrow: { width: 10, height: 18 },
  // A browser's input has a width of its own, which would push the button out.
  input: { flex: 1, minWidth: 0, marginHorizontal: 8, padding: 0, fontSize: 13, color: colors.title },
  clear: { margin: -10, padding: 10 },
  tools: { flexDirection: 'row', alignItems: 'center' },
  buttonText: { fontSize: 13, color: '#fff' },
  menu: { width: 22, height: 18 },
  title: { fontSize: 15, fontWeight: 'bold' },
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
    button: { marginRight: 20, paddingHorizontal: 24, paddingVertical: 12, borderRadius: 30, backgroundColor: colors.title },
    history: { paddingHorizontal: 30, paddingBottom: 40 },
    historyHead: { height: 100, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    delete: { width: 32, height: 32 },
  }),
});
