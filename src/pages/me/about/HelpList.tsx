/*
 * Loads one of two lists of picture cards and opens the web page behind the card that is pressed.
 * The route's kind picks both the type sent to the server and the list read from userStore, while
 * the component itself holds only the state of the request. Cards already in the store are drawn
 * at once, and the loading, error and empty views stand in only while there are none.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { LoadingView } from '~/feedback/LoadingView';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';

/** What the server calls each list. */
const types = { intro: 1, helpinfo: 2 };

/**
 * kind must be a key of types and also the name of a list in userStore: 'intro' sends type 1 and
 * reads userStore.intro, 'helpinfo' sends type 2 and reads userStore.helpinfo. A new kind needs
 * both.
 */
interface HelpListProps {
  route: { params: { kind: keyof typeof types; title?: string } };
}

/** Picture cards that lead to web pages: the guides, or the help. */
export default observer(function HelpList({ route: { params } }: HelpListProps) {
  const { kind, title } = params;
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // Also serves as the retry of NetError. Only the truthiness of getHelper's result counts here;
  // the cards are not taken from it but from the store.
  const load = useCallback(async () => {
    setState('loading');
    setState((await userStore.getHelper({ type: types[kind] })) ? 'loaded' : 'failed');
  }, [kind]);
  // load changes only with kind, so this runs on mount and again for another kind. The void keeps
  // the promise from being returned to React as a cleanup.
  useEffect(() => void load(), [load]);

  const records = userStore[kind];
  const isEmpty = !records[0];
  return (
    <SafeAreaView>
      <Header title={title} containerStyle={styles.header} />
      {!isEmpty && (
        <ScrollView contentContainerStyle={styles.list}>
          {records.map(
            (record, place) =>
              record && (
                <Touchable
                  // biome-ignore lint/suspicious/noArrayIndexKey: the records have no ids
                  key={place}
                  accessibilityRole="button"
                  accessibilityLabel={record.title}
                  onPress={() => navigationService.goToRoute('welfarePage', { title: record.title, link: record.h5_link })}
                >
                  <Image source={record.cover_image} resizeMode="cover" style={styles.card} />
                </Touchable>
              ),
          )}
        </ScrollView>
      )}
      {isEmpty && state === 'loading' && <LoadingView.Default />}
      {isEmpty && state === 'failed' && <NetError doRefresh={() => void load()} />}
      {isEmpty && state === 'loaded' && <EmptyView hitText="暂无内容" />}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  ...px2dp({
    list: { paddingHorizontal: 20, paddingBottom: 40 },
    card: { width: '100%', height: 300, marginTop: 22, borderRadius: 16 },
  }),
});
