import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { colors } from '~/theme/colors';
import { useLeaveQuestion } from '../forms/useLeaveQuestion';
import { KitGradientConfirmDialog } from '../modals/KitGradientConfirmDialog';
import { PayPasswordModal } from '../modals/PayPasswordModal';
import { Header } from '../views/HeaderBar';
import { SafeAreaView } from '../views/SafeAreaView';

/** What lies over a cashier: the field for the payment password, or the question whether to leave without paying. */
export type CashierLayer = 'password' | 'leave' | undefined;

interface CashierFrameProps {
  title: string;
  /** At the foot. */
  bar: ReactNode;
  ignoresBackKey?: boolean;
  layer: CashierLayer;
  onLayer: (layer: CashierLayer) => void;
  onPassword: (password: string) => void;
  /** The buyer leaves without having paid. */
  onLeave: () => void;
  children: ReactNode;
}

/** A cashier's screen and what lies over it. No way leads out without a question. */
export function CashierFrame({ title, bar, ignoresBackKey, layer, onLayer, onPassword, onLeave, children }: CashierFrameProps) {
  const close = () => onLayer(undefined);
  const askToLeave = () => onLayer('leave');
  const onBackKey = useLeaveQuestion(() => {
    if (!ignoresBackKey) askToLeave();
  });
  return (
    <SafeAreaView>
      <Header title={title} onBack={askToLeave} containerStyle={styles.white} />
      <ScrollView>{children}</ScrollView>
      {bar}
      <PayPasswordModal visible={layer === 'password'} title="请输入支付密码" onComplete={onPassword} onHide={close} onBack={onBackKey} />
      <KitGradientConfirmDialog
        isVisible={layer === 'leave'}
        title="确认要离开？"
        content="您的订单还未完成支付，请尽快完成支付。"
        confimText="继续支付"
        cancelText="确认取消"
        buttonColor={highlight}
        confimTextColor={colors.elbg}
        onBackdropPress={close}
        onConfirmButtonPress={close}
        onCancelButtonPress={() => {
          close();
          onLeave();
        }}
      />
    </SafeAreaView>
  );
}

const highlight = ['#F89168', colors.theme] as const;
const styles = { white: { backgroundColor: colors.elbg } };
