import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Button } from '../buttons/Button';
import { useLeaveQuestion } from '../forms/useLeaveQuestion';
import { KitGradientConfirmDialog } from '../modals/KitGradientConfirmDialog';
import { PayPasswordModal } from '../modals/PayPasswordModal';
import { Header } from '../views/HeaderBar';
import { SafeAreaView } from '../views/SafeAreaView';

/** What lies over a cashier: the field for the payment password, or the question whether to leave without paying. */
export type CashierLayer = 'password' | 'leave' | undefined;

interface CashierFrameProps {
  title: string;
  button: string;
  onPay: () => void;
  layer: CashierLayer;
  onLayer: (layer: CashierLayer) => void;
  onPassword: (password: string) => void;
  /** The buyer leaves without having paid. */
  onLeave: () => void;
  children: ReactNode;
}

/** What all cashiers look like. No way leads out of one without a question. */
export function CashierFrame({ title, button, onPay, layer, onLayer, onPassword, onLeave, children }: CashierFrameProps) {
  const close = () => onLayer(undefined);
  const askToLeave = useLeaveQuestion(() => onLayer('leave'));
  return (
    <SafeAreaView>
      <Header title={title} onBack={askToLeave} containerStyle={styles.white} />
      <ScrollView>{children}</ScrollView>
      <Button text={button} onPress={onPay} style={styles.button} textStyle={styles.buttonText} />
      <PayPasswordModal visible={layer === 'password'} title="请输入支付密码" onComplete={onPassword} onHide={close} onBack={askToLeave} />
      <KitGradientConfirmDialog
        isVisible={layer === 'leave'}
        title="确认要离开？"
        content="您的订单还未完成支付，请尽快完成支付。"
        confimText="继续支付"
        cancelText="确认取消"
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

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    button: { borderRadius: 0, height: 100, backgroundColor: colors.theme },
    buttonText: { fontSize: 17, color: colors.elbg },
  }),
);
