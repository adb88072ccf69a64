/*
 * Shows the chosen package's agreement and, when `needShow` is set, lets the applicant sign it.
 * The button opens a confirmation, and only its confirm handler sends the application, passing on
 * the screen and the claimed shop's id. The exit prompt is drawn beside the page, so it is mounted
 * while the text is still loading too.
 */
import { StyleSheet } from 'react-native';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { hostApp } from '~/host/app';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { useExitQuestion } from '../form/useExitQuestion';
import { AgreementPage } from './AgreementPage';
import { submitApplication } from './submitApplication';

interface AgreementParams {
  /** Lets the applicant sign. */
  needShow?: boolean;
  /** The local shop that was claimed or refused before. */
  shop_id?: number | string;
}

/** The agreement of the chosen package. With the signature the application is sent. */
export default function Enteragreement({ route }: ScreenProps<{ Enteragreement: AgreementParams | undefined }, 'Enteragreement'>) {
  // The route can be opened without parameters; the page is then for reading only.
  const { needShow = false, shop_id } = route.params ?? {};
  const screen = useScreen();
  const { prompt } = useExitQuestion();
  // The promise can be dropped because `submitApplication` catches its errors and shows them
  // itself.
  const sign = () => ConfirmDialog.open({ title: '确认同意签约？', confirmfn: () => void submitApplication(screen, shop_id) });
  return (
    <>
      <AgreementPage title="入驻协议" field="agreement">
        {needShow && (
          <>
            <Text style={styles.note}>
              点击同意签约，即表示您已同意
              <Text style={styles.name}>{`《${hostApp.displayName}商家服务协议》`}</Text>
            </Text>
            <ThemeButton title="同意签约" borderRadius={4} onPress={sign} />
          </>
        )}
      </AgreementPage>
      {prompt}
    </>
  );
}

const styles = StyleSheet.create(
  px2dp(
    { note: { marginTop: 30, marginBottom: 12, fontSize: 12, lineHeight: 18, color: '#959595' }, name: { fontSize: 12 } },
    { uiWidthPx: 375 },
  ),
);
