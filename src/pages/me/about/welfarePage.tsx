/*
 * Opens the link from the route's params in a WebView below a header with the given title. Load
 * errors appear as a toast with the WebView's own description.
 */
import { StyleSheet } from 'react-native';
import { WebView } from '~/component/browser/WebView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';

/**
 * May be undefined, as the page can be opened without params.
 */
type Params = { title?: string; link?: string } | undefined;

/** A web page under a title. */
export default function WelfarePage({ route }: ScreenProps<{ welfarePage: Params }, 'welfarePage'>) {
  // The defaults replace only undefined; an empty title stays empty.
  const { title = '打开外链异常', link = '' } = route.params ?? {};
  return (
    <SafeAreaView>
      <Header title={title} containerStyle={styles.header} />
      <WebView source={{ uri: link }} onError={({ nativeEvent }) => Toast.show(nativeEvent.description)} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
