/*
 * Shows the user's points in a ball and, when the sign-in info has status 1, the calendar below it
 * with its sign-in button. What is shown comes from signOnInfo of the DayOfTaskModel; the
 * components are observers, so new info from the model redraws them. A press on the button goes to
 * the model's doSignOn, and its answer decides between the reward dialog and a message of failure.
 * SignInDays is exported and takes plain days, so it draws the row of markers without a model.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '~/component/dialog';
import { Image, ImageBackground } from '~/component/image/Image';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { SignInInfo } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { type DayOfTaskModel, isToday } from './DayOfTaskModel';
import { orange, orangeGradient } from './taskColors';

/** The user's points and the calendar of the daily sign-in. */
export const SignInCard = observer(function SignInCard({ model }: { model: DayOfTaskModel }) {
  // An amount that is still undefined is shown as "--", so that an unknown balance doesn't look
  // like none. Once there is a value it goes through Number: "12.50" becomes 12.5, while null or a
  // text that is no number becomes 0.
  const { credit_amount, jifen_name, status } = model.signOnInfo;
  return (
    <View style={styles.card}>
      <ImageBackground source={Images.dt_qiu} style={styles.ball} containerStyle={styles.ballTexts}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.credit}>
          {credit_amount === undefined ? '--' : Number(credit_amount) || 0}
        </Text>
        <Text numberOfLines={1} style={styles.creditName}>
          我的{jifen_name || '禾珠'}
        </Text>
      </ImageBackground>
      {Number(status) === 1 && <Calendar model={model} />}
    </View>
  );
});

/**
 * Apart from the card so that its hooks run only while the calendar is shown.
 */
const Calendar = observer(function Calendar({ model }: { model: DayOfTaskModel }) {
  const runOnce = useAsyncLock();
  const { user_continue_days = 2, list, rule_txt, today_status } = model.signOnInfo;
  // Number(null) is 0, so without the check for null a missing state would open the button. Number
  // also lets the text "0" count as open.
  const isOpen = today_status !== undefined && today_status !== null && Number(today_status) === 0;

  const signIn = async () => {
    const signed = await model.doSignOn();
    // Reads today_status from the model again, not the value taken at render, which is older than
    // the awaited call. If the model says by now that today is signed, nothing is told; otherwise
    // the toast appears.
    if (!signed) return Number(model.signOnInfo.today_status) === 1 || Toast.show('签到失败');
    const { days, score, unit } = signed;
    // An empty unit is turned into undefined, so the dialog gets either a real unit or none at
    // all.
    Dialog.signOnTip({ unit: unit || undefined, score, desc: `已连续签到${days}天` });
    appEvents.emit('Refresh', {});
  };
  return (
    <ImageBackground source={Images.everytask_qd} style={styles.panel} containerStyle={styles.panelContent}>
      <Text style={styles.days}>已经连续签到{user_continue_days}天</Text>
      <SignInDays data={list} />
      <Touchable
        accessibilityRole="button"
        aria-disabled={!isOpen}
        disabled={!isOpen}
        onPress={() => runOnce(signIn)}
        containerStyle={styles.signIn}
      >
        <LinearGradient
          colors={isOpen ? orangeGradient : [colors.flasBtn, colors.flasBtn]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{isOpen ? '立即签到' : '已签到'}</Text>
        </LinearGradient>
        {rule_txt ? (
          <View style={styles.tip}>
            <Image source={Images.dt_ps} style={styles.tipIcon} />
            <Text numberOfLines={1} style={styles.tipText}>
              {rule_txt}
            </Text>
          </View>
        ) : null}
      </Touchable>
    </ImageBackground>
  );
});

type Day = SignInInfo['list'][number];

/**
 * Codes of a day's status. They are compared after Number, so 1 and "1" mean the same; a status
 * that is neither of the two falls through to the ring with the reward.
 */
const signed = 1;
const missed = 2;

function DayMarker({ day }: { day: Day }) {
  const status = Number(day.status);
  if (status === signed) return <Image source={Images.everytask_singintag} style={styles.marker} />;
  if (status === missed) return <Image source={Images.dt_wqd} style={styles.marker} />;
  // Only days without a picture come this far. A reward still to be had today stands out in
  // orange, the others are grey.
  const colour = isToday(day) ? orange : colors.color979797;
  return (
    <View style={[styles.marker, styles.ring, { borderColor: colour }]}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.reward, { color: colour }]}>
        +{day.reward_amount}
      </Text>
    </View>
  );
}

/** One marker for each day, joined by lines, over their names. */
export const SignInDays = ({ data = [] }: { data?: readonly Day[] }) => (
  <View style={styles.calendar}>
    {data.map((day, index) => (
      <Fragment key={day.date}>
        {index > 0 && <View style={[styles.connector, Number(day.status) === signed && styles.reached]} />}
        <View style={styles.day}>
          <DayMarker day={day} />
          <Text numberOfLines={1} style={[styles.date, isToday(day) && styles.today]}>
            {day.date}
          </Text>
        </View>
      </Fragment>
    ))}
  </View>
);

/**
 * The line between two markers meets their middle: a top margin of 27 and half its height of 2
 * give 28, half of the marker's 56. Days keep their width and the lines give way. Seven days take
 * 7 × 56 + 6 × 32 = 584 of the 650 inside the panel; eight would take 672, so their lines shrink
 * by 22 in all. Change these sizes together.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { alignItems: 'center', paddingBottom: 20 },
    ball: { width: 350, height: 350 },
    ballTexts: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60 },
    panel: { width: 690, height: 400 },
    panelContent: { alignItems: 'center', paddingTop: 84, paddingHorizontal: 20 },
    calendar: { alignSelf: 'stretch', height: 90, marginTop: 20, flexDirection: 'row', justifyContent: 'center' },
    day: { flexShrink: 0, width: 56, alignItems: 'center' },
    marker: { width: 56, height: 56 },
    ring: { borderWidth: 1, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
    connector: { flexShrink: 1, width: 32, height: 2, marginTop: 27, backgroundColor: colors.flasBtn },
    signIn: { maxWidth: '100%', marginTop: 20, alignItems: 'center' },
    button: { width: 320, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
    tip: { maxWidth: '100%', marginTop: 16, flexDirection: 'row', alignItems: 'center' },
    tipIcon: { width: 24, height: 24, marginRight: 8 },
  }),
  credit: { fontSize: 32, fontWeight: 'bold', color: '#fff' },
  creditName: { fontSize: 12, color: '#fff' },
  days: { fontSize: 15, fontWeight: 'bold' },
  reward: { fontSize: labelSize(10) },
  reached: { backgroundColor: orange },
  date: { marginTop: 4, fontSize: labelSize(10), color: colors.content },
  today: { color: orange },
  buttonText: { fontSize: 15, fontWeight: 'bold', color: '#fff' },
  tipText: { flexShrink: 1, fontSize: 11, color: colors.content },
});
