/*
 * Sends a code to the mobile number from the route, takes the digits and submits them. purposeOf
 * supplies the requests, texts and next step for the given signing and type, so this screen holds
 * just the common flow. CodeEntry gets submitCode and SmsCountdown gets sendCode; both objects
 * live as long as the screen and are mounted and ended together by one effect. The observer
 * wrapper lets the resend button follow the countdown.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SmsCountdown } from '~/component/sms/SmsCountdown';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { failureText } from '~/utils/failureText';
import { CodeDigitsInput } from '../form/CodeDigitsInput';
import { WithdrawPage } from '../form/WithdrawPage';
import { CodeEntry } from './CodeEntry';
import { type CodeParams, purposeOf } from './codePurposes';

interface CodeCheckParams extends CodeParams {
  /** Set by the route. */
  signing: 'vezediri' | 'qiying';
  type?: 'bundle' | 'xzsbundle' | 'unbundle';
}

const resendLabels = { idle: '重新发送', waiting: (seconds: number) => `${seconds}s  后重新发送`, fromStart: true };

/**
 * "13800138000" becomes "138****8000". Text that is not exactly 11 digits stays as it is, and a
 * missing number gives empty text.
 */
const maskMobile = (mobile = '') => mobile.replace(/^(\d{3})\d{4}(\d{4})$/, '$1****$2');

/** Asks for the code that a text message brings, to sign with a payout channel or to unbind an account. */
export default observer(function CodeCheck({ route: { params } }: { route: { params: CodeCheckParams } }) {
  const screen = useScreen();
  // Built once per mount, so a render does not restart the countdown or lose the entry. The
  // callbacks therefore keep the params of the first render.
  const [{ entry, countdown }] = useState(() => {
    const { length, send, submit, accepted, sentText, notSentText, acceptedText, refusedTitle } = purposeOf(params.signing, params.type);

    const sendCode = async () => {
      try {
        // A false answer means that no code is needed: the signing is already done, and the
        // success page takes the place of this screen.
        const isSent = await send(params.mobile);
        if (!isSent) screen.replace('ResultPage', { title: '签约成功', result: true, message: '恭喜您，您已成功签约' });
        else if (sentText && screen.isUppermost()) Toast.show(sentText);
        return isSent;
      } catch (error) {
        // A text set for the purpose takes precedence over the error itself.
        if (screen.isUppermost()) Toast.errorHandle(notSentText ?? error);
        // Failures are shown here and reported to the countdown as false, not thrown.
        return false;
      }
    };
    const submitCode = async (code: string) => {
      try {
        await submit(code, params);
      } catch (error) {
        // With a refusedTitle the reason gets a result page on top, and this screen stays below it
        // for another try. Without one, a toast has to do.
        if (refusedTitle && screen.isOnTop()) {
          navigationService.goToRoute('ResultPage', { title: refusedTitle, result: false, message: failureText(error) });
        } else if (screen.isUppermost()) Toast.errorHandle(error);
        return false;
      }
      // Shown before accepted runs, since that receives the screen and may leave it.
      if (acceptedText && screen.isUppermost()) Toast.show(acceptedText);
      accepted(screen);
      return true;
    };
    return { entry: new CodeEntry(length, submitCode), countdown: new SmsCountdown(sendCode, resendLabels) };
  });
  useEffect(() => {
    // Both are mounted before the first press, which sends a code as soon as the screen opens. The
    // returned functions are kept to end both on unmount.
    const ends = [countdown.mount(), entry.mount()];
    void countdown.press();
    return () => {
      for (const end of ends) end();
    };
  }, [countdown, entry]);

  return (
    <WithdrawPage title={params.type === 'unbundle' ? '验证解绑' : '短信验证'}>
      <View style={styles.content}>
        <Text style={styles.hint}>
          {'验证码将发送至您的手机  '}
          {maskMobile(params.mobile)}
        </Text>
        <CodeDigitsInput len={entry.length} onChange={entry.take} />
        <Touchable
          accessibilityRole="button"
          disabled={countdown.disabled}
          onPress={() => void countdown.press()}
          containerStyle={styles.resend}
        >
          <Text style={[styles.resendText, countdown.disabled && styles.waiting]}>{countdown.label}</Text>
        </Touchable>
      </View>
    </WithdrawPage>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 40 },
  hint: { marginBottom: 30, fontSize: 14 },
  resend: { alignSelf: 'center', marginTop: 24, padding: 10 },
  resendText: { fontSize: 14, color: colors.theme },
  waiting: { color: colors.content },
});
