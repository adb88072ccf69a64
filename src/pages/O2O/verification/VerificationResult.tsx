/*
 * Tells that the write-off succeeded and offers the next step. Going back and the second button
 * both open the dashboard, so neither returns to the finished voucher. The first button opens the
 * camera with the same `isShop`, so the next voucher is handled in the same mode.
 */
import { ResultFrame } from '~/component/views/ResultFrame';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { Images } from '~/theme/icons/images';
import type { VerificationMode } from './voucherCalls';

const openDashboard = () => navigationService.openScreen('OtoShopIndex');

/** Uses of a voucher were written off. */
export default function VerificationResult({ route }: ScreenProps<{ verificationResult?: VerificationMode }, 'verificationResult'>) {
  const isShop = route.params?.isShop ?? false;
  return (
    <ResultFrame
      title="核销结果"
      text="核销成功"
      picture={Images.verificationSucces}
      pictureSize={260}
      onBack={openDashboard}
      isStacked
      buttons={[
        ['继续核销', () => navigationService.openScreen('verificationCamera', { isShop })],
        ['回到首页', openDashboard],
      ]}
    />
  );
}
