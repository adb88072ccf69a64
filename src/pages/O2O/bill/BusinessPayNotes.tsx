/*
 * Draws the shop's offer, when it has one for bills, and below it the rules, which are there in
 * either case. The mode picks the wording of both through billTexts, so it has to be the one that
 * the rest of the screen uses. In an audit version only the line of the offer goes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { appStore } from '~/core/appStore';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { type BillMode, billRules, offerLine } from './billTexts';

/** The shop's offer for bills, and the rules. */
export const BusinessPayNotes = observer(function BusinessPayNotes({
  shopDetail,
  mode = 'discount',
}: {
  shopDetail: Partial<OtoShopDetail>;
  mode?: BillMode;
}) {
  const { credit_name = '', is_audit_version } = appStore.appConfig;
  // `||` covers null and an empty text as well; a default in the pattern would cover undefined
  // alone.
  const { week = '', time = '', description } = shopDetail.bill_tip || {};
  const offer = is_audit_version ? undefined : offerLine(mode, credit_name, shopDetail);
  // Boolean keeps a 0 from being drawn as loose text, which React Native refuses outside Text.
  // Each rule is its own key, so no two in a list may be alike.
  return (
    <>
      {Boolean(shopDetail.has_bill) && (
        <View style={styles.card}>
          <Text style={styles.title}>买单优惠</Text>
          {offer && <Text style={[styles.text, styles.offer]}>{offer}</Text>}
          {Boolean(shopDetail.bill_tip) && (
            <Text style={styles.text}>
              使用时间：{week}
              {'\u00a0\u00a0'}
              {time}
            </Text>
          )}
          {description ? <Text style={styles.text}>使用说明：{description}</Text> : null}
        </View>
      )}
      <View style={styles.card}>
        <Text style={styles.title}>买单规则</Text>
        {billRules(mode, credit_name).map(rule => (
          <View key={rule} style={styles.rule}>
            <Text style={styles.text}>·</Text>
            <Text style={[styles.text, styles.ruleText]}>{rule}</Text>
          </View>
        ))}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 10, marginHorizontal: 10, padding: 14, borderRadius: 8, backgroundColor: colors.elbg },
  title: { fontSize: 15, fontWeight: 'bold' },
  text: { marginTop: 8, fontSize: 12, lineHeight: 18, color: colors.textColor66 },
  offer: { color: colors.theme },
  rule: { flexDirection: 'row' },
  ruleText: { flex: 1, marginLeft: 6 },
});
