/*
 * Takes a new amount for a project's last instalment and sends it after a confirmation. Typed text
 * reaches the state only if `mayStand` accepts it, so `confirm` has just the empty and the zero
 * amount left to refuse. Then the prompt asks, and only its sure button starts `send`, which
 * reports the change and closes the screen.
 */
import { useState } from 'react';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { usePrompt } from '~/component/forms/usePrompt';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { projectsChanged } from '~/utils/appEvents';
import { checkRule } from '~/utils/checkRule';
import { FormCell } from './FormCell';
import { projectOrderApi } from './projectOrderApi';
import type { ShopProjectParams } from './ShareDetails';

const limit = 99_999_999.99;
/**
 * Runs on each change of the text, and a refused text leaves the old one standing. Empty must
 * pass, or the last digit could not be deleted. The limit itself is excluded.
 */
const mayStand = (text: string) => text === '' || (checkRule(text, 'Price') && Number(text) < limit);

/** Where the shop sets another amount for the last instalment, once. */
export default function ChangeBalance({ route }: ScreenProps<{ ChangeBalance: ShopProjectParams | undefined }, 'ChangeBalance'>) {
  const { id = 0, shopId = 0 } = route.params ?? {};
  const screen = useScreen();
  const answer = useAnswer();
  const { ask, prompt } = usePrompt();
  const [amount, setAmount] = useState('');

  const send = async () => {
    // If this rejects, neither the success message nor the closing follows, and the typed amount
    // stays.
    await tellOfChange(projectOrderApi.changeFinalPayment({ id, amount, shop_id: shopId }), projectsChanged);
    Toast.show('修改成功');
    screen.close();
  };
  const confirm = () => {
    // Must come before the check for zero: `Number('')` is 0, so an empty field would get the
    // wrong message.
    if (amount === '') return Toast.show('请输入金额');
    if (Number(amount) === 0) return Toast.show('金额须大于0.01');
    ask({ title: '确认', text: '是否确认修改后的尾款金额，确认后将不可调整', sureText: '确定', onSure: () => void answer(send) });
  };
  return (
    <FormPage title="修改尾款" button={{ text: '确认', onPress: confirm }} foot={prompt}>
      <FormSection>
        <FormCell
          required
          title="尾款金额"
          placeholder="请输入金额"
          unit="元"
          keyboardType="numeric"
          value={amount}
          onChangeText={text => mayStand(text) && setAmount(text)}
          needLine={false}
        />
      </FormSection>
    </FormPage>
  );
}
