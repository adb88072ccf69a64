import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ServerText } from '../ServerText';

/** A text of the operator under its title. */
export const AgreementPage = ({ title, html, children }: { title: string; html?: string; children?: ReactNode }) => (
  <SafeAreaView contentBg={colors.elbg}>
    <Header title={title} containerStyle={styles.header} />
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={styles.title}>{title}</Text>
      <ServerText html={html} />
      {children}
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create(
  px2dp(
    {
      header: { backgroundColor: colors.elbg },
      page: { padding: 15, paddingBottom: 30 },
      title: { marginVertical: 10, fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
    },
    { uiWidthPx: 375 },
  ),
);
