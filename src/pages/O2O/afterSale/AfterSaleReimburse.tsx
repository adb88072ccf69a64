/*
 * Renders a fixed refund page from constants: a waiting notice, placeholder goods, labelled facts
 * and a grid of identical pictures. It reads no route parameters and keeps no state of its own.
 * The goods and the facts go through the same components that the live refund record uses, so a
 * change to those shows here too.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { AfterSaleGoodsList } from './AfterSaleGoodsList';
import { Fact } from './Fact';

const sampleTime = '2021-01-01 12:00:00';
/**
 * Each label is also the React key of its row, so no label may occur twice. Their values are left
 * blank.
 */
const labels = ['退款金额：', '退款原因：', '申请时间：', '退款编号：'];

/** The look of a refund that waits for the merchant, for links of the server. It loads nothing. */
export default function AfterSaleReimburse() {
  // The goods list gets two empty objects because its unfold button appears only for more than one
  // line. Neither has a `goods_num`, so the rows show no count.
  return (
    <SafeAreaView>
      <Header title="退款详情" containerStyle={styles.header} />
      <ScrollView contentContainerStyle={styles.page}>
        <Card title="等待商家审核中">
          <Text style={styles.line}>{sampleTime}</Text>
        </Card>
        <AfterSaleGoodsList listData={[{}, {}]} />
        <Card>
          {labels.map(label => (
            <Fact key={label} label={label} value="" />
          ))}
          <Fact label="退款说明：" value="商品与描述不符，申请退款" lines={1} />
          <Fact label="凭证：" value="" />
          <View style={styles.pictures}>
            {[1, 2, 3, 4, 5, 6, 7, 8].map(place => (
              <Image key={place} source={Images.sou_photo} style={styles.picture} />
            ))}
          </View>
        </Card>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create(
  px2dp({
    header: { backgroundColor: colors.elbg },
    page: { paddingBottom: 40 },
    line: { marginTop: 12, fontSize: 13, color: colors.content },
    pictures: { marginTop: 20, flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(16) },
    picture: { width: 152, height: 152 },
  }),
);
