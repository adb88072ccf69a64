/*
 * Shows an order's number with a copy button and a list of rows that can be unfolded. Only the
 * fold is kept as state; which rows are drawn is worked out anew from the props.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { DetailRows } from '~/component/orders/DetailCard';
import type { DetailRow } from '~/component/orders/detailRow';
import { copyAndSay } from '~/feedback/copyAndSay';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { FoldButton } from './orderRows';

interface FoldedOrderInfoProps {
  sn: string;
  /** Below the number. */
  rows: readonly DetailRow[];
  /** How many of them stand there before the rest is asked for. */
  atFirst: number;
}

/** An order's number, which a tap copies, and its times. */
export function FoldedOrderInfo({ sn, rows, atFirst }: FoldedOrderInfoProps) {
  // With five rows and atFirst 2, two rows and the button show; a tap shows all five. With two
  // rows there is nothing to unfold and no button. While open, the button stays, so the list can
  // be folded again.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="复制订单编号"
        onPress={() => copyAndSay(sn, '订单编号已复制')}
        containerStyle={styles.number}
      >
        <DetailRows rows={[['订单编号', sn]]} />
        <Image source={Images.order_copy} style={styles.copy} />
      </Touchable>
      <DetailRows rows={isOpen ? rows : rows.slice(0, atFirst)} />
      {(isOpen || rows.length > atFirst) && (
        <FoldButton label={isOpen ? '收起' : '更多信息'} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      )}
    </>
  );
}

/**
 * The icon is out of the flow; the padding of 50 keeps the number clear of its 24.
 */
const styles = StyleSheet.create(
  px2dp({
    number: { paddingRight: 50 },
    copy: { position: 'absolute', right: 0, bottom: 7, width: 24, height: 24 },
  }),
);
