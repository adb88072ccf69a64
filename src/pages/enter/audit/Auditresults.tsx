/*
 * Shows whether an application is under audit or refused, with its log below. The page observes
 * `enterModal`, so a new step or log redraws it. A refusal adds a button that runs `correct`,
 * which chooses the way back into the form. The header leads home, and the screens that led here
 * are dropped from below.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { Image } from '~/component/image/Image';
import { goHome } from '~/component/PopoverMenu';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { useEntry } from '../useEntry';
import { AuditSteps } from './AuditSteps';

/**
 * The step that means refusal depends on the kind of application. Step 4 is a refusal for `zy`,
 * yet under `oto` it still shows as under audit, because 6 is expected there. The step must
 * therefore never be judged without its `subjectType`.
 */
const rejectedSteps = { zy: 4, oto: 6 };
const released = '由于审核未通过，店铺已重新释放\n当前店铺已其他商家认领，你还可重新认领店铺';

/**
 * Three ways on: a `zy` application reopens the form as it is; an `oto` one takes its shop's id
 * along, so that the form knows which shop it is for; with `shop_shield_status` 1 the shop has
 * been released, and an alert offers to claim one anew instead.
 */
function correct() {
  // Read at the press and not during render, so the choice follows the store's latest values.
  const { subjectType, shop_shield_status, shopData } = enterModal;
  if (subjectType === 'zy') navigationService.goToRoute('Entersigning');
  else if (shop_shield_status !== 1) navigationService.goToRoute('Entersigning', { shop_id: shopData.id });
  else systemAlert('', released, [{ text: '取消' }, { text: '重新认领', onPress: () => navigationService.goToRoute('StoreClaim') }]);
}

/** How far the audit of an application has come. */
export default observer(function Auditresults() {
  const screen = useScreen();
  useEntry(enterModal.resume);
  // What led to the application is done with: the back key must not return to a form that was sent.
  useEffect(
    () => screen.dropBelow('Auditresults', 'Serviceagreement', 'Enteragreement', 'Entersigning', 'StoreClaim', 'Payment', 'EnterOne'),
    [screen],
  );
  // Has to stay below the hooks: returning before them would change their number between renders,
  // which React forbids.
  if (enterModal.isLodading) return <LoadingView text="加载中" />;
  // Each step other than the refusal counts as under audit here, including a missing one.
  const isRejected = enterModal.enterstep === rejectedSteps[enterModal.subjectType];
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="审核结果" onBack={goHome} containerStyle={styles.header} />
      <ScrollView>
        <View style={styles.head}>
          <Image source={isRejected ? Images.ziying_shbtg : Images.ziying_shz} style={styles.picture} />
          <Text style={styles.state}>{isRejected ? '审核未通过' : '审核中'}</Text>
        </View>
        <View style={styles.steps}>
          {enterModal.examineinfo.map(({ title, fail_msg, time, date, status }, index) => (
            <AuditSteps
              // biome-ignore lint/suspicious/noArrayIndexKey: the log is drawn as a whole and its entries have no id
              key={index}
              index={index}
              titletext={title}
              contentext={fail_msg}
              hours={time}
              days={date}
              type={status}
            />
          ))}
        </View>
      </ScrollView>
      {isRejected && <ThemeButton title="修改资料" onPress={correct} />}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(
  px2dp(
    {
      header: { backgroundColor: colors.elbg },
      head: { paddingTop: 30, paddingBottom: 24, alignItems: 'center', borderBottomWidth: 1, borderBottomColor: colors.divider },
      picture: { width: 157, height: 157 },
      state: { marginTop: 12, fontSize: 17, fontWeight: 'bold' },
      steps: { paddingVertical: 24, paddingHorizontal: 15 },
    },
    { uiWidthPx: 375 },
  ),
);
