/*
 * Shows a shop's opening days and hours, its description, a link to its licence and an HTML
 * notice. All of it comes from the route parameters: the code loads nothing about the shop, so it
 * shows whatever the caller passed on. A missing field either gets a default text or takes its
 * section away.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { openDays } from './openDays';

interface ShopInfoParams {
  /** The days on which it is open, 1 Monday to 7 Sunday. */
  timeRange?: string | (number | string)[];
  /** The hours. */
  double?: string;
  /**
   * Handed on as it is, inside `data`, to the `shopAptitude` route. When it is empty the link is
   * not drawn.
   */
  business_license?: string;
  description?: string;
  /** HTML. */
  notice?: string;
  title?: string;
}

/** What a shop tells about itself. */
export default function ShopInfoScreen({ route }: ScreenProps<{ MoreInfo: ShopInfoParams | undefined }, 'MoreInfo'>) {
  // `?? {}` lets the screen open without any parameters. `double` needs its default because it
  // goes into a template string, where undefined would be printed as a word.
  const { timeRange, double = '', business_license, description, notice, title } = route.params ?? {};
  const row = (name: string, value: string) => (
    <View style={styles.row}>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
  // The hours row joins two texts and trims the result, so no stray space is left when one of them
  // is empty. The tests are for truthiness: an empty description shows 无, and an empty notice
  // hides its card just as a missing one does. The notice is 20 narrower than `Diment.size.width`,
  // which is the card's margin of 10 on both sides.
  return (
    <SafeAreaView>
      <Header title={title} containerStyle={styles.header} />
      <ScrollView>
        <View style={styles.card}>
          {row('营业时间', `${openDays(timeRange)} ${double}`.trim())}
          {row('店铺简介', description || '无')}
          {business_license ? (
            <Touchable
              accessibilityRole="button"
              onPress={() => navigationService.goToRoute('shopAptitude', { data: { business_license } })}
              containerStyle={styles.link}
            >
              <Text style={styles.name}>商家资质信息</Text>
              <ControlIcon name="right" size={13} color={colors.content} />
            </Touchable>
          ) : null}
        </View>
        {notice ? (
          <View style={styles.card}>
            <Text style={[styles.name, styles.notice]}>用户须知</Text>
            <HtmlContentView html={notice} width={Diment.size.width - 20} />
          </View>
        ) : null}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * Cards bring only a top gap. With a bottom margin as well, two cards would lie 20 apart, since
 * React Native does not collapse margins.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  card: { margin: 10, marginBottom: 0, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.elbg },
  row: {
    marginHorizontal: 12,
    paddingVertical: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  name: { fontSize: 15, fontWeight: 'bold' },
  value: { marginTop: 8, fontSize: 14, lineHeight: 21, color: colors.textColor66 },
  link: { paddingHorizontal: 12, paddingVertical: 14, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  notice: { paddingHorizontal: 12, paddingTop: 14, paddingBottom: 8 },
});
