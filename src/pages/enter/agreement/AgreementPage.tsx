/*
 * Shows one text of the chosen package, with loading, failure and empty states around it.
 * `usePackage` takes the package from the shared `enterModal` store, or loads the packages first
 * when the store has none; `AgreementPage` then picks the text by `field`. The caller's children,
 * such as a button to sign, are drawn only in the `ready` state.
 */
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { LoadingView } from '~/feedback/LoadingView';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ServerText } from '../ServerText';
import { useEntry } from '../useEntry';

interface AgreementPageProps {
  title: string;
  /** Where the package has the text. */
  field: 'agreement' | 'synopsis';
  children?: ReactNode;
}

/** Who comes from a link or an order has no packages yet, and nobody shall sign a text that isn't here. */
function usePackage() {
  // Packages already in the store make the page ready on its first render, without a flash of the
  // loading view.
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>(enterModal.enterinfo.length > 0 ? 'ready' : 'loading');
  // A copy in React state, since nothing here observes the store; `load` has to refresh it.
  const [chosen, setChosen] = useState(enterModal.chosenPackage);
  const load = useCallback(async () => {
    setState('loading');
    const isLoaded = await enterModal.enterIndex();
    // Must be read after the await, when the store has its packages, and set along with the state
    // that reveals it.
    setChosen(enterModal.chosenPackage);
    setState(isLoaded ? 'ready' : 'failed');
  }, []);
  // `load` keeps its identity, so this runs on mount and not after a failure; the retry is left to
  // `NetError`.
  useEffect(() => {
    if (enterModal.enterinfo.length === 0) void load();
  }, [load]);
  return { state, chosen, load };
}

/** A text of the chosen package under its title. */
export function AgreementPage({ title, field, children }: AgreementPageProps) {
  useEntry();
  const { state, chosen, load } = usePackage();
  const html = chosen?.[field];
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title={title} containerStyle={styles.header} />
      {state === 'loading' && <LoadingView.Default />}
      {state === 'failed' && <NetError doRefresh={load} />}
      {state === 'ready' && (
        <ScrollView contentContainerStyle={styles.page}>
          <Text style={styles.title}>{title}</Text>
          {html ? <ServerText html={html} /> : <EmptyView hitText="暂无协议内容" style={styles.empty} />}
          {children}
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      header: { backgroundColor: colors.elbg },
      page: { padding: 15, paddingBottom: 30 },
      title: { marginVertical: 10, fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
      empty: { paddingVertical: 30 },
    },
    { uiWidthPx: 375 },
  ),
);
