import { observer } from 'mobx-react-lite';
import { StatusBar } from 'react-native';
import { appStore } from '~/core/appStore';

/** The app's one status bar; its content follows the colours of the selected tab page. */
export const TabStatusBar = observer(function TabStatusBar() {
  const headColor = appStore.pageAt(appStore.tabIndex).page?.headColor;
  const isDark = !headColor || headColor.status_bar[headColor.index] === 'black';
  return <StatusBar translucent backgroundColor="transparent" barStyle={isDark ? 'dark-content' : 'light-content'} />;
});
