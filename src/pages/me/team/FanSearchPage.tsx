/*
 * Searches fans by the text in the header. While there is text, FoundFansList shows the matches
 * and asks anew whenever the text changes; while there is none, earlier searches are offered
 * instead. Tapping one of those puts it into the same state as typing does, so both take the same
 * path to the results.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { WordChips } from '~/component/search/WordChips';
import { SimpleHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ListTitle, SearchGlass } from './fanParts';
import { FoundFansList } from './TeamFansList';

/** Finds fans while the user types. Leaving by "取消" remembers the text. */
export default observer(function FanSearchPage() {
  const [text, setText] = useState('');
  const screen = useScreen();
  // The text is handed to the store before the page closes. No other path on this page saves it,
  // so a search that is left in another way isn't added here.
  const cancel = () => {
    userStore.saveFansData(text);
    screen.close();
  };
  // slice makes a copy, so reverse doesn't turn the stored list around. Of twelve words the last
  // ten remain, the twelfth first and the third last.
  const history = userStore.searchFansRecord.slice(-10).reverse();
  // Taps are let through to the chips while the keyboard is up; otherwise the first tap would only
  // close it.
  return (
    <SafeAreaView>
      <SimpleHeader
        containerStyle={styles.white}
        centerComponent={
          <View style={styles.box}>
            <SearchGlass />
            <TextInput
              autoFocus
              value={text}
              onChangeText={setText}
              placeholder="请输入昵称或手机号查询"
              placeholderTextColor={colors.searchTipColor}
              returnKeyType="search"
              underlineColorAndroid="transparent"
              allowFontScaling={false}
              style={styles.input}
            />
          </View>
        }
        rightComponent={
          <Touchable accessibilityRole="button" onPress={cancel} containerStyle={styles.cancel}>
            <Text style={styles.cancelText}>取消</Text>
          </Touchable>
        }
      />
      {text ? (
        <FoundFansList searchKey={text} head={foundTitle} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          <ListTitle title="历史搜索记录" />
          <View style={styles.history}>
            {history.map(word => (
              <WordChips key={word} words={[word]} onPress={setText} />
            ))}
          </View>
        </ScrollView>
      )}
    </SafeAreaView>
  );
});

/**
 * Lives outside the component because it needs nothing from it; the summary that FoundFansList
 * passes is ignored.
 */
const foundTitle = () => <ListTitle title="搜索结果" />;

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  box: {
    height: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: colors.minebg,
  },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 13, color: colors.title },
  cancel: { height: '100%', paddingLeft: 14, paddingRight: 4, justifyContent: 'center' },
  cancelText: { fontSize: 14 },
  history: { paddingHorizontal: 15, gap: 10 },
});
