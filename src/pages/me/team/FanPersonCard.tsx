/*
 * Loads one person and shows them as a card: a fan when an id is given, otherwise whoever invited
 * the user. The effect asks the server and puts the answer into state, and the render then picks
 * the parts that apply. Chip, join date and figures belong to fans only, while the contacts appear
 * for both as far as the record has them. Until something worth showing has arrived, a blank card
 * of fixed height holds the place.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { copyAndSay } from '~/feedback/copyAndSay';
import { failureTeller } from '~/feedback/failureTeller';
import { Diment } from '~/host/metrics';
import { userCenterApi } from '~/services/userCenterApi';
import type { Amount, FanRecord } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { FontAntDesignIcon } from '~/theme/icons/FontAntDesignIcon';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { FanAvatar, gold, showsIncome } from './fanParts';

interface FanPersonCardProps {
  /** A fan of the user; without it the card is that of whoever has invited the user. */
  fan_user_id?: number | string;
  /**
   * Stands before "粉丝" on the chip, so "直属" reads "直属粉丝". Without an id it is not shown.
   */
  tag?: string;
}

/** One person of the team, with what the user may know of them. */
export const FanPersonCard = observer(function FanPersonCard({ fan_user_id, tag = '' }: FanPersonCardProps) {
  // Starts empty, which draws the blank card; a first request that fails leaves it so. A record
  // such as `{ nickname: '', mobile: '' }` counts as empty too, because only truthy values are
  // looked for.
  const [person, setPerson] = useState<Partial<FanRecord>>({});
  useEffect(() => {
    const tell = failureTeller();
    // Belongs to this run of the effect. The cleanup clears it on unmount and before a new id is
    // asked for, so a late answer can neither overwrite the newer person nor report a failure for
    // a card that is gone.
    let isOpen = true;
    // Compared with undefined and not tested for truth: an id of 0 or an empty string still asks
    // for a fan, never for the inviter.
    const answer = fan_user_id === undefined ? userCenterApi.getRecommend() : userCenterApi.getFansDetail({ fan_user_id });
    answer.then(
      record => isOpen && setPerson(record),
      error => isOpen && tell(error),
    );
    return () => {
      isOpen = false;
    };
  }, [fan_user_id]);

  // Whoever came without an invitation has an empty record, or one of empty fields.
  if (!Object.values(person).some(Boolean)) return <View style={[styles.card, styles.empty]} />;
  // The same test as in the effect, so that the parts drawn match the request made.
  const isFan = fan_user_id !== undefined;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <FanAvatar avatar={person.avatar} badge={person.icon} size={56} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {person.nickname}
          </Text>
          {isFan && person.created_at ? <Text style={styles.small}>{datefmt(person.created_at)}加入</Text> : null}
        </View>
        {isFan && (
          <View style={styles.chip}>
            <Text numberOfLines={1} style={styles.chipText}>
              {tag}粉丝
            </Text>
          </View>
        )}
      </View>
      <View style={styles.contacts}>
        {person.mobile ? <Mobile number={person.mobile} /> : null}
        {person.wechat_nickname ? <Contact icon="fans_wx">{person.wechat_nickname}</Contact> : null}
      </View>
      {isFan && <Figures person={person} />}
    </View>
  );
});

/**
 * The icon names are narrowed to the two used here, so a wrong key into Images fails at compile
 * time.
 */
const Contact = ({ icon, children }: { icon: 'fans_phone' | 'fans_wx'; children: ReactNode }) => (
  <View style={styles.contact}>
    <Image source={Images[icon]} style={styles.icon} />
    <Text numberOfLines={1} style={styles.contactText}>
      {children}
    </Text>
  </View>
);

/** The server hides digits of some numbers. */
function Mobile({ number }: { number: string }) {
  // A number with asterisks is shown as plain text, since a copy of it could not be dialled.
  if (number.includes('*')) return <Contact icon="fans_phone">{number}</Contact>;
  const copy = () => copyAndSay(number, '手机号复制成功');
  return (
    <Touchable accessibilityRole="button" accessibilityLabel="复制手机号" onPress={copy} containerStyle={styles.contact}>
      <Contact icon="fans_phone">{number}</Contact>
      <FontAntDesignIcon name="copy" size={14} color={gold} />
    </Touchable>
  );
}

/**
 * null and '' are ruled out by hand because Number turns both into 0, which would pass. So 0 and
 * '0.00' are shown, while -1 and 'abc' are dropped.
 */
const isIncome = (amount?: Amount | null) => amount !== undefined && amount !== null && amount !== '' && Number(amount) >= 0;

/**
 * An observer of its own, because showsIncome is read in this render and not in that of the card
 * around it.
 */
const Figures = observer(function Figures({ person }: { person: Partial<FanRecord> }) {
  const income = [
    ['今日预估(元)', person.today_estimated_commission],
    ['本月预估(元)', person.month_estimated_commission],
    ['上月结算(元)', person.last_month_settle_commission],
  ] as const;
  // Income comes first and is filtered entry by entry, so one missing amount doesn't hide the
  // others. The two counts stay in any case: between two and five figures are drawn.
  const figures = [
    ...income.filter(([, amount]) => showsIncome() && isIncome(amount)),
    ['直属粉丝', person.direct_fans_number] as const,
    ['订单数量', person.order_number] as const,
  ];
  return (
    <View style={styles.figures}>
      {figures.map(([label, value]) => (
        <View key={label} style={styles.figure}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
            {value}
          </Text>
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
});

/**
 * A figure takes a third of the card, the 20 being its margins of 10 on both sides: at a width of
 * 380 that is 360 / 3 = 120. Five figures therefore wrap into three and two. The head has no
 * padding on the right, so the chip, rounded on its left only, sits flush with the edge.
 */
const styles = StyleSheet.create({
  card: { margin: 10, paddingVertical: 16, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.elbg },
  empty: { height: 120 },
  head: { paddingLeft: 15, flexDirection: 'row', alignItems: 'center' },
  names: { flex: 1, marginHorizontal: 12, gap: 6 },
  name: { fontSize: 16, fontWeight: 'bold' },
  small: { fontSize: 12, color: colors.content },
  chip: { maxWidth: 110, paddingLeft: 12, paddingRight: 8, borderTopLeftRadius: 12, borderBottomLeftRadius: 12, backgroundColor: gold },
  chipText: { fontSize: 12, lineHeight: 24, color: '#fff' },
  contacts: { marginTop: 14, paddingHorizontal: 15, flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 10 },
  contact: { maxWidth: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  contactText: { flexShrink: 1, fontSize: 13 },
  icon: { width: 18, height: 18 },
  figures: { marginTop: 6, flexDirection: 'row', flexWrap: 'wrap' },
  figure: { width: (Diment.size.width - 20) / 3, marginTop: 16, alignItems: 'center' },
  value: { fontSize: 17, fontWeight: 'bold' },
  label: { marginTop: 4, fontSize: labelSize(12), color: colors.content },
});
