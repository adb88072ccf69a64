/*
 * Draws a fixed refund page from constants: a rejection notice, a goods row without data, and
 * request rows followed by three copies of one picture. It takes no params and keeps no state, so
 * each link shows the same page. The cards are the ones that the live after-sale screens use, so a
 * change to their layout shows here too.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { AfterSaleGoodsRow } from './AfterSaleGoodsRow';
import { ReturnAddressBlock } from './ReturnAddressBlock';
import type { Fields } from './refundProgress';

/**
 * Display text only; nothing parses these amounts or times. The labels become keys in
 * ReturnAddressBlock, so no label may occur twice.
 */
const sample: Fields = [
  ['退款金额', '¥100'],
  ['退款原因', '七天无理由'],
  ['申请时间', '2021-01-01 12:00:00'],
  ['退款编号', '20210101120000'],
];

/** The look of a rejected refund, for links of the server. It loads nothing. */
export default function SampleRefund() {
  return (
    <SafeAreaView>
      <Header title="退款详情" containerStyle={styles.header} />
      <ScrollView>
        <ReturnAddressBlock title="平台已驳回售后申请" justinfo={['不符合售后条件，无法为您提供售后服务。', '2021-01-02 12:00:00']} />
        <AfterSaleGoodsRow data={{}} />
        <ReturnAddressBlock
          obj={sample}
          bomCom={
            <View style={styles.pictures}>
              {[1, 2, 3].map(place => (
                <Image key={place} source={Images.sou_photo} style={styles.picture} />
              ))}
            </View>
          }
        />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ...px2dp({ pictures: { marginTop: 20, flexDirection: 'row', gap: px2dp._px2dp(16) }, picture: { width: 152, height: 152 } }),
  header: { backgroundColor: colors.elbg },
});
