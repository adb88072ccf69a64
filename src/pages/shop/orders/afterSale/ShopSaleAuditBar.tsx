/*
 * Shows the merchant's two choices while `decisionOf` finds one due, and sends the chosen one.
 * Agreeing sends at once, whereas refusing first opens a dialog for the reason. After an answer
 * has gone through, the bar hides until the refund arrives with another status.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '~/component/modals/PromptCard';
import { Card } from '~/component/views/Card';
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { changeOrder } from '../ordersChanged';
import { shopOrderService } from '../shopOrderService';
import type { ShopRefund } from '../shopOrderTypes';
import { TextDialog } from '../TextDialog';
import { decisionOf } from './refundTexts';

/** The merchant's answer to a request. A refusal asks for its reason. */
export function ShopSaleAuditBar({ refund }: { refund: ShopRefund }) {
  const { id, status } = refund;
  const answer = useAnswer();
  const [isRefusing, setRefusing] = useState(false);
  // Kept when the dialog closes, so a refusal that failed can be sent again without retyping.
  const [reason, setReason] = useState('');
  // Until the request is here again its buttons would decide a second time.
  const [decidedStatus, setDecidedStatus] = useState<number>();
  const decision = decisionOf(refund);
  // After a decision at status 0 the bar stays away while the prop still says 0, and may return at
  // status 3. Before the first decision `decidedStatus` is undefined and hides nothing. The hooks
  // have to stay above this return, as React needs them in the same order on each render.
  if (!decision || decidedStatus === status) return null;

  // Sends 1 to agree and 2 to refuse. Status 0 answers the request itself; the other status with a
  // decision, 3, answers for the goods that came back, and there an empty reason is left out of
  // the call.
  const send = (decided: 1 | 2, refuse_reason: string, said?: string) =>
    answer(async () => {
      await changeOrder(
        status === 0
          ? shopOrderService.refund_audit_confirm({ id, status: decided, refuse_reason })
          : shopOrderService.refound_good_confirm({ id, status: decided, ...(refuse_reason !== '' && { refuse_reason }) }),
      );
      // Reached only when the change has succeeded. If it rejects, neither this nor the toast
      // runs, and the buttons stay for another try.
      setDecidedStatus(status);
      if (said) Toast.show(said);
    }, noop);
  // The dialog closes before the answer is known. Its `needsText` makes sure that there is a
  // reason by now.
  const refuse = () => {
    setRefusing(false);
    void send(2, reason, '拒绝退款成功');
  };
  return (
    <Card>
      <Text style={styles.notice}>{decision.notice}</Text>
      <View style={styles.buttons}>
        <PillButton label={decision.refuse} onPress={() => setRefusing(true)} style={styles.button} />
        <PillButton
          label={decision.agree}
          onPress={() => send(1, '', decision.agreed)}
          style={[styles.button, styles.agree]}
          textStyle={styles.agreeText}
        />
      </View>
      <TextDialog
        visible={isRefusing}
        hint="请输入拒绝原因"
        text={reason}
        onChange={setReason}
        maxLength={30}
        hasCounter={false}
        cancelText="取消"
        needsText
        onClose={() => setRefusing(false)}
        onSure={refuse}
      />
    </Card>
  );
}

const styles = StyleSheet.create(
  px2dp({
    notice: { fontSize: 12, lineHeight: 19, color: colors.content },
    buttons: { marginTop: 24, flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp._px2dp(20) },
    button: { minWidth: px2dp._px2dp(170), height: 60, paddingHorizontal: 24 },
    agree: { borderColor: colors.theme, backgroundColor: colors.theme },
    agreeText: { color: '#fff' },
  }),
);
