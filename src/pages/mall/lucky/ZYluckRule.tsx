/*
 * Shows the rules as HTML, taken from the route or else fetched with GetActRules. A rule in the
 * params is shown at once and nothing is loaded.
 */
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { luckyApi } from '~/services/luckyApi';
import { colors } from '~/theme/colors';

/** The rules of lucky group-buys: those that it is opened with, or else the mall's. */
export default function ZYluckRule({ route }: ScreenProps<{ ZYluckRule: { rule?: string } | undefined }, 'ZYluckRule'>) {
  const { rule } = route.params ?? {};
  // An empty rule becomes undefined and is fetched like a missing one. The view below tests for
  // undefined rather than for emptiness, so an empty answer from the server ends the loading view
  // too.
  const [html, setHtml] = useState(rule || undefined);
  const [hasFailed, setHasFailed] = useState(false);
  // Clears the failure first, so a retry swaps the error for the loading view. The empty
  // dependency list keeps the function the same, and the effect doesn't load again on each render.
  const load = useCallback(() => {
    setHasFailed(false);
    luckyApi.GetActRules().then(setHtml, () => setHasFailed(true));
  }, []);
  useEffect(() => {
    if (!rule) load();
  }, [rule, load]);
  return (
    <SafeAreaView>
      <Header title="活动规则" containerStyle={styles.white} />
      {html !== undefined ? (
        <ScrollView>
          <HtmlContentView html={html} paddings={false} />
        </ScrollView>
      ) : hasFailed ? (
        <NetError doRefresh={load} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ white: { backgroundColor: colors.elbg } });
