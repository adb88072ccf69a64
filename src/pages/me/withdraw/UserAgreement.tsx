/*
 * Displays the HTML handed over in the route params in a scrolling area below a header, and loads
 * nothing itself.
 */
import { ScrollView } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { withdrawFormStyles } from './form/withdrawFormStyles';

/** The contract with a payout channel, as its caller loaded it. */
export default function UserAgreement({ route: { params } }: { route: { params?: { agreement?: string } } }) {
  // With a missing or empty agreement the header stands above an empty scroll area.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="签约协议" containerStyle={withdrawFormStyles.white} />
      <ScrollView>{params?.agreement ? <HtmlContentView html={params.agreement} /> : null}</ScrollView>
    </SafeAreaView>
  );
}
