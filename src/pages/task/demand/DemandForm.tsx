/*
 * Fetches the amount and bank account for the given takings, shows them read from the server's
 * answer, and collects one picture of the transfer. Submitting sends that picture with the same
 * ids, then replaces the form with the success screen. Until the payment details have arrived only
 * a waiting page is shown, so nothing can be submitted before.
 */
import { useState } from 'react';
import { CheckedTextInput } from '~/component/forms/CheckedTextInput';
import { FormPage, WaitingFormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { NoteBox } from '~/component/forms/NoteBox';
import { MediaUploader } from '~/component/pictures/MediaUploader';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { Diment } from '~/host/metrics';
import { tellOfChange } from '~/http/tellOfChange';
import { px2dp } from '~/theme/px2dp';
import { demandTasksChanged } from '~/utils/appEvents';
import { taskOrderService } from './taskOrderService';

interface DemandFormParams {
  /** The takings to pay. */
  ids: readonly (number | string)[];
}

/**
 * Serves as both width and height of the upload tile, which keeps it square.
 */
const tile = px2dp._px2dp(148, 375);
const gap = px2dp._px2dp(12, 375);

/** Where a merchant proves the transfer that pays for the platform's tasks. */
export default function DemandForm({ route }: ScreenProps<{ DemandForm: DemandFormParams }, 'DemandForm'>) {
  // The parameters are required here: opening the screen without them would throw, as there is no
  // fallback.
  const { ids } = route.params;
  const screen = useScreen();
  const answer = useAnswer();
  // The ids asked about here are the ones submitted below, so the total shown and the proof sent
  // concern the same takings.
  const [transfer] = useRecordOrLeave(() => taskOrderService.taskConfirm({ ids }));
  // A list because MediaUploader works with lists, although just the first entry is sent.
  const [images, setImages] = useState<readonly string[]>([]);

  const submit = () => {
    const [image] = images;
    // With no picture chosen `image` is undefined, so the merchant sees a message and no request
    // is made.
    if (!image) return Toast.show('请上传转账截图');
    // The form is replaced only after the submission resolves; if it rejects, this screen and the
    // chosen picture stay for another try.
    void answer(async () => {
      await tellOfChange(taskOrderService.submitAudit({ ids, image }), demandTasksChanged);
      screen.replace('DemandSuccess');
    });
  };
  if (!transfer) return <WaitingFormPage title="企业账户支付" />;
  return (
    <FormPage title="企业账户支付" button={{ text: '提交信息', onPress: submit }}>
      <NoteBox text="企业账户为对公账户转账，需商家提供转账截图，由平台确认到账后才可成功" />
      <FormSection title="支付总金额">
        <CheckedTextInput title="支付总金额(元)" value={transfer.total_amount} hideSign hideLine />
      </FormSection>
      <FormSection title="平台银行账户">
        <CheckedTextInput title="企业名称" value={transfer.company_name} hideSign />
        <CheckedTextInput title="开户银行" value={transfer.account_bank} hideSign />
        <CheckedTextInput title="银行账号" value={transfer.account_number} hideSign hideLine />
      </FormSection>
      <FormSection title="转账截图" isRequired style={{ paddingHorizontal: 0 }}>
        <MediaUploader
          isEdit
          images={images}
          changeImg={setImages}
          childLen={1}
          childRow={1}
          parentWidth={Diment.size.width - 24}
          childrenWidth={tile}
          childrenHeight={tile}
          marginChildrenTop={gap}
          marginChildrenBottom={gap}
          marginChildrenLeft={gap}
          marginChildrenRight={gap}
        />
      </FormSection>
    </FormPage>
  );
}
