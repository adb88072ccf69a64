/** What merchants write about their goods, in HTML. */
import { StyleSheet, View } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

interface TextBlockProps {
  title: string;
  html: string;
}

function TextBlock({ title, html }: TextBlockProps) {
  // Without HTML neither title nor margin remains, while the Section that GoodsScreen puts around
  // the block stays as a view without height. For the manual, tabsOf tests the same field, so an
  // empty one has no tab either.
  if (!html) return null;
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      <HtmlContentView html={html} />
    </View>
  );
}

export const OtoGoodsRichDetail = ({ html }: { html: string }) => <TextBlock title="商品详情" html={html} />;
export const OtoGoodsManual = ({ html }: { html: string }) => <TextBlock title="使用说明" html={html} />;

const styles = StyleSheet.create({
  block: { marginBottom: 10, paddingBottom: 10, backgroundColor: colors.elbg },
  title: { padding: 12, fontSize: 15, fontWeight: 'bold' },
});
