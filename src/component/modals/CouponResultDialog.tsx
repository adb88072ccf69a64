/*
 * Tells the user how receiving a coupon went. The type picks a title and the two halves of a
 * sentence from a table, value is set between the halves in the theme colour, and type also
 * decides which buttons stand below. The dialog keeps no state: the owner shows it through show
 * and must hide it when modalHide is called.
 */
import { StyleSheet } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { PillButton, PromptCard } from './PromptCard';

export interface CouponResultDialogProps {
  show?: boolean;
  /** 0 received, 1 received and at the limit, 2 refused for the limit, 3 level too low. */
  type?: number;
  /** A count, or the name of the level. */
  value?: string | number;
  /**
   * Called by the backdrop, the back key and the plain closing button, so it can't tell the owner
   * which of them was used.
   */
  modalHide?: () => void;
  /**
   * Called by the right-hand button of type 3. The dialog doesn't call modalHide with it, so the
   * owner has to hide the dialog as well.
   */
  goUpdate?: () => void;
}

const atLimit = ['您已达到当前优惠券领取上限,\n剩余可领取', '张'];
/**
 * Each around holds the text before and after value. Type 1 with value 3 reads "剩余可领取3张" on its
 * second line; type 3 has an empty first half, so its sentence starts with the level's name.
 */
const results: Record<number, { title: string; around: string[] }> = {
  0: { title: '领取成功', around: ['您当前剩余可领', '张，\n已领取的优惠券使用后可再次领取哦~'] },
  1: { title: '领取成功', around: atLimit },
  2: { title: '领取失败', around: atLimit },
  3: { title: '不符合领取条件', around: ['', '及以上等级可领，\n当前不满足领取'] },
};

/** What became of receiving a coupon. */
export function CouponResultDialog({ show, type = 0, value = '', modalHide, goUpdate }: CouponResultDialogProps) {
  // A type outside the table still gets a success title, but no around, so the card shows no body
  // and a single button.
  const { title, around } = results[type] ?? { title: '领取成功', around: undefined };
  return (
    <ModalLayer visible={show} onBackdrop={modalHide} onBack={modalHide}>
      <PromptCard
        style={styles.card}
        title={title}
        titleStyle={styles.title}
        buttonsStyle={styles.buttons}
        buttons={
          type === 3 ? (
            <>
              <PillButton debounced label="取消" onPress={modalHide} style={styles.button} textStyle={styles.label} />
              <PillButton
                debounced
                label="去升级"
                onPress={goUpdate}
                gradient={gradient}
                style={[styles.button, styles.gap]}
                textStyle={white}
              />
            </>
          ) : (
            <PillButton
              debounced
              label="知道了"
              onPress={modalHide}
              gradient={gradient}
              style={[styles.button, styles.wide]}
              textStyle={white}
            />
          )
        }
      >
        {around ? (
          <Text style={styles.text}>
            {around[0]}
            <Text style={styles.value}>{value}</Text>
            {around[1]}
          </Text>
        ) : null}
      </PromptCard>
    </ModalLayer>
  );
}

const gradient = ['#FF947D', colors.theme] as const;

/**
 * In design units, the card's 290 less 40 of padding leaves 250, which holds two buttons of 110
 * and the gap of 20.
 */
const styles = px2dp(
  {
    card: { width: 290, paddingVertical: 25, paddingHorizontal: 20, borderRadius: 10 },
    title: { color: colors.title, fontSize: 17 },
    text: { marginTop: 14, color: colors.content, fontSize: 14, lineHeight: 22, textAlign: 'center' },
    value: { color: colors.theme },
    buttons: { marginTop: 22 },
    button: { width: 110, height: 36 },
    wide: { width: 160 },
    gap: { marginLeft: 20 },
    label: { fontSize: 15 },
    white: { color: '#fff' },
  },
  { uiWidthPx: 375 },
);
/**
 * Composed once for both highlighted buttons. It reads styles, so it has to stay below that
 * constant.
 */
const white = StyleSheet.compose(styles.label, styles.white);
