/*
 * Announces a coming feature under the title passed in the route's params, which therefore must be
 * given. When the page stands as a tab, it has no left header element and shows a button back to
 * the tabs instead.
 */
import { StyleSheet } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { IsTabPage } from '~/core/routeChoice';
import type { ScreenProps } from '~/core/routeTypes';
import { px2dp } from '~/theme/px2dp';

type Params = Record<string, { pageTitle: string }>;

/** Stands for a screen whose feature isn't built yet. */
export default function PlaceholderPage({ route }: ScreenProps<Params, string>) {
  // In the header, `null` is an explicit empty element, whereas `undefined` counts as a prop that
  // wasn't passed.
  const isAlone = IsTabPage();
  return (
    <SafeAreaView>
      <Header title={route.params.pageTitle} leftComponent={isAlone ? null : undefined} />
      <EmptyView hitText={`“${route.params.pageTitle}”即将上线`} />
      {isAlone && <Button text="返回首页" style={styles.button} onPress={navigationService.showTabs} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create(px2dp({ button: { margin: 40 } }));
