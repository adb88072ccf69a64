import { ResultFrame } from '~/component/views/ResultFrame';
import { useScreen } from '~/core/useScreen';
import { Images } from '~/theme/icons/images';

/** The payment for tasks is on its way through the platform's review. */
export default function DemandSuccess() {
  const screen = useScreen();
  const leave = () => screen.close();
  return (
    <ResultFrame
      title="提交成功"
      text="支付信息已提交，请等待平台确认！"
      picture={Images.paySuccess}
      pictureSize={260}
      onBack={leave}
      buttons={[['返回需求列表', leave]]}
    />
  );
}
