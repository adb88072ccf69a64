/*
 * Offers a text field and a list of popular words over a picture, and opens the result screen for
 * the chosen one. Submit key, button and chips all end in `search`, which records the word in
 * `searchStore` and then navigates. The typed text is local state, while the popular words come
 * from the shared store and are asked for at mount.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { WordChips } from '~/component/search/WordChips';
import { Header } from '~/component/views/HeaderBar';
import { noop } from '~/config/constants';
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import { Diment } from '~/host/metrics';
import { searchStore } from '~/stores/searchStore';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** Searches Taobao goods, by a typed word or one that many search for. */
export default observer(function SuperSearchScreen() {
  const [keyword, setKeyword] = useState('');
  // Runs once per mount. If the request fails, the screen goes on with whatever words the store
  // holds.
  useEffect(() => void searchStore.getHotSearch().catch(noop), []);

  const search = (word: string) => {
    // Trimming serves only as the test: spaces alone do nothing, but a word with spaces around it
    // is passed on unchanged.
    if (!word.trim()) return;
    // Not awaited, so the result screen opens without waiting for the history.
    void searchStore.appendHistory(word);
    // Without a `searchType` the result screen takes 0, which is Taobao.
    navigationService.goToRoute(QdzPageName.SearchList, { keyword: word });
  };

  // The picture comes first so that the title, the box and the sheet are painted over it. Taps are
  // handled while the keyboard is open, which it is from the start because of `autoFocus`;
  // otherwise the first tap on a word would only close it.
  return (
    <View style={styles.page}>
      <PlainImage source={Images.super_search} resizeMode="stretch" style={styles.picture} />
      <Header title="超级搜索" color="#fff" containerStyle={styles.head} />
      <View style={styles.box}>
        <ControlIcon name="search1" size={16} color="#fff" />
        <TextInput
          value={keyword}
          onChangeText={setKeyword}
          onSubmitEditing={() => search(keyword)}
          autoFocus
          placeholder="保湿面膜"
          placeholderTextColor="rgba(255,255,255,0.8)"
          returnKeyType="search"
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          style={styles.input}
        />
        <Touchable accessibilityRole="button" onPress={() => search(keyword)} containerStyle={styles.button}>
          <Text>搜索</Text>
        </Touchable>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.sheet} contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <View style={styles.line} />
          <Text style={styles.title}>大家都在搜</Text>
          <View style={styles.line} />
        </View>
        <WordChips words={searchStore.commonSearch} onPress={search} />
      </ScrollView>
    </View>
  );
});

/**
 * Picture, title and box are placed absolutely and take no room, so the sheet's top margin of 200
 * has to clear them: the box ends at 130 + 40 = 170, which leaves 30. On a screen 375 wide the
 * picture is 375 × 460 / 750 = 230 high, so the sheet with its round corners covers the last 30 of
 * it. The button's height of 38 is the box's 40 less its two borders of 1. A change to one of
 * these numbers calls for a look at the others.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.elbg },
  picture: { position: 'absolute', top: 0, width: Diment.size.width, height: (Diment.size.width * 460) / 750 },
  head: { position: 'absolute', top: 35, left: 0, right: 0, height: 50, backgroundColor: 'transparent' },
  box: {
    position: 'absolute',
    top: 130,
    left: 45,
    right: 45,
    height: 40,
    paddingLeft: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: '#fff',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  // A browser's input has a width of its own, which would push the button out.
  input: { flex: 1, minWidth: 0, marginHorizontal: 8, padding: 0, fontSize: 14, color: '#fff' },
  button: { height: 38, paddingHorizontal: 18, borderRadius: 19, justifyContent: 'center', backgroundColor: colors.mainColor },
  sheet: { marginTop: 200, borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: colors.elbg },
  content: { paddingHorizontal: 20, paddingBottom: 30 },
  heading: { height: 64, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  line: { width: 30, height: 1, backgroundColor: '#ccc' },
  title: { fontSize: 15, fontWeight: 'bold' },
});
