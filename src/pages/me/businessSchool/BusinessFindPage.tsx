/*
 * Searches the school's contents and shows either the earlier words or the results. A SchoolLists
 * made with the search service holds the tabs, the chosen index and the searched word; a
 * SearchHistory holds the words. Typing changes only the local text, and nothing is searched until
 * the viewer submits or picks an earlier word.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SearchHeader } from '~/component/search/SearchHeader';
import { WordHistory } from '~/component/search/WordHistory';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { businessCollegeService } from '~/services/businessCollegeService';
import { SearchHistory } from '~/stores/SearchHistory';
import { colors } from '~/theme/colors';
import { SchoolList, SchoolTabBar } from './SchoolList';
import { SchoolLists } from './SchoolLists';

interface BusinessFindParams {
  /** Of the tab to search first. */
  tabIndex?: number;
}

/** Finds the school's contents by their titles, tab by tab. */
export default observer(function BusinessFindPage({ route }: ScreenProps<{ BusinessFindPage: BusinessFindParams }, 'BusinessFindPage'>) {
  const screen = useScreen();
  // Built once in a state initialiser, so redraws keep the same lists. A later change of tabIndex
  // in the params has no effect.
  const [school] = useState(() => new SchoolLists(businessCollegeService.search, route.params?.tabIndex));
  const [history] = useState(() => new SearchHistory('bussiness_historyword'));
  const [text, setText] = useState('');
  useEffect(() => {
    void school.load();
    void history.load();
  }, [school, history]);

  // Shared by submit and the history. It also writes the word into the field, so that a picked
  // word is seen there.
  const search = (word: string) => {
    Keyboard.dismiss();
    setText(word);
    void school.search(word);
  };
  // An empty text is searched but not put into the history. Words picked from the history go
  // straight to search and are not added again.
  const submit = () => {
    if (text !== '') void history.add(text);
    search(text);
  };
  // Compared with undefined, because '' is a word too and must show the results. The line below
  // the header disappears only when results are shown with at least two tabs.
  const isSearched = school.word !== undefined;
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <View style={(!isSearched || school.tabs.length < 2) && styles.lined}>
        <SearchHeader value={text} onChange={setText} onSearch={submit} onBack={() => screen.close()} placeholder="输入视频/音频标题搜索" />
      </View>
      {isSearched ? (
        <>
          {school.list && <SchoolTabBar school={school} background={colors.elbg} />}
          {/* Each tab's list begins at its top. */}
          <SchoolList key={school.index} school={school} />
        </>
      ) : (
        <WordHistory title="历史搜索" words={history.words} onPick={search} onClear={history.clear} />
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ lined: { borderBottomWidth: 1, borderBottomColor: colors.minebg } });
