import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { DetailRows } from '~/component/orders/DetailCard';
import { Card } from '~/component/views/Card';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { copyAndSay, FoldButton } from '../orderRows';
import type { ShopOrder } from '../shopOrderTypes';
import { infoRows } from './infoRows';

/** An order's number and times, most of them on request. */
export function ShopOrderInfoBlock({ order }: { order: ShopOrder }) {
  const [isOpen, setOpen] = useState(false);
  const { rows, atFirst } = infoRows(order);
  return (
    <Card title="订单信息">
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="复制订单编号"
        onPress={() => copyAndSay(order.sn, '订单编号已复制')}
        containerStyle={styles.number}
      >
        <DetailRows rows={[['订单编号', order.sn]]} />
        <Image source={Images.order_copy} style={styles.copy} />
      </Touchable>
      <DetailRows rows={isOpen ? rows : rows.slice(0, atFirst)} />
      {(isOpen || rows.length > atFirst) && (
        <FoldButton label={isOpen ? '收起' : '更多信息'} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create(
  px2dp({
    number: { paddingRight: 50 },
    copy: { position: 'absolute', right: 0, bottom: 7, width: 24, height: 24 },
  }),
);
