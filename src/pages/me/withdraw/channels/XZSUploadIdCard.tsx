/*
 * Gathers the ID card photos and, once missingPhoto has nothing to report, opens the next page
 * with them. The component makes no request of its own and keeps the photos only in the state of
 * useIdPhotos, so the route parameters are what carries them further.
 */
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { Text } from '~/theme/Text';
import { IdCardSlots, PhotoRequirements } from '../form/IdCardPhotos';
import { missingPhoto, useIdPhotos } from '../form/useIdPhotos';
import { WithdrawPage } from '../form/WithdrawPage';
import { WithdrawSafetyTip } from '../form/WithdrawSafetyTip';
import { withdrawFormStyles as styles } from '../form/withdrawFormStyles';

/** The photos of the ID card, before the data that goes with them. */
export default function XZSUploadIdCard() {
  const runOnce = useAsyncLock();
  const { photos, ask, sheet } = useIdPhotos({ showsProgress: true });
  const next = () => {
    const missing = missingPhoto(photos);
    if (missing) return Toast.show(missing);
    // In infoForms, salaryHelp reads identity_front and identity_background from the params, not
    // from typed values, so they have to go along here.
    navigationService.goToRoute('XZSUploadInfo', { pageType: 'add', ...photos });
  };
  return (
    <WithdrawPage title="证件上传" button={{ title: '下一步', onPress: () => void runOnce(next) }}>
      <WithdrawSafetyTip />
      <Text style={styles.photoTitle}>请上传您的身份证正反面</Text>
      <IdCardSlots photos={photos} onPress={ask} />
      <PhotoRequirements>
        <Text style={styles.alert}>需要持本人有效二代身份证</Text>
        <Text style={[styles.alert, styles.lastAlert]}>拍摄时请确保身份证边框完整，字体清晰，高度均匀</Text>
      </PhotoRequirements>
      {sheet}
    </WithdrawPage>
  );
}
