/*
 * Shows a title and scrollable HTML, both taken from the route's parameters.
 */
import { ScrollView } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';

/**
 * The screen can be opened without parameters, and either one may be missing.
 */
type Params = { title?: string; html?: string } | undefined;

/** A merchant's rich text, to read only. */
export default function HtmlView({ route }: ScreenProps<{ HtmlView: Params }, 'HtmlView'>) {
  // The empty object stands in for missing parameters, which can't be destructured; title and html
  // are then undefined.
  const { title, html } = route.params ?? {};
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <ShopHeader title={title} containerStyle={{ backgroundColor: colors.elbg }} />
      <ScrollView>
        <HtmlContentView html={html} />
      </ScrollView>
    </SafeAreaView>
  );
}
