/*
 * Tells that a withdrawal succeeded; going back and confirming both close the screen.
 */
import { ResultFrame } from '~/component/views/ResultFrame';
import { useScreen } from '~/core/useScreen';

export default function WithDrawSuccess() {
  const { close } = useScreen();
  return <ResultFrame title="提现成功" text="提现成功!" onBack={() => close()} buttons={[['确定', () => close()]]} />;
}
