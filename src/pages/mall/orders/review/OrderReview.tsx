/*
 * Shows the review that the user wrote for an order, goods by goods and then for the shop, and
 * lets them delete it. The request fills zyOrderStore.evaluateDetail, which the observer reads.
 * Deleting asks first, then calls the server, and only after success tells the order lists, closes
 * the screen and shows a toast. The same screen serves mall and local orders; the route's type
 * decides which lists are told.
 */
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { Image } from '~/component/image/Image';
import { confirmReceipt } from '~/component/modals/confirmReceipt';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import { openPictures } from '~/component/pictures/openPictures';
import { pictureList } from '~/component/pictures/pictureList';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAnswered } from '~/feedback/useAnswered';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { MallOrderReview } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { localOrdersChanged, mallOrdersChanged } from '~/utils/appEvents';
import { zyOrderStore } from '../zyOrderStore';
import { StarChooser } from './StarChooser';

/**
 * The stars get a score but no handler for changes, since this is for reading only.
 */
function GoodsReview({ review }: { review: MallOrderReview['goods_list'][number] }) {
  // One list serves the check for emptiness, the grid and the viewer, so the index of a tapped
  // picture fits in the viewer too.
  const pictures = pictureList(review.images);
  return (
    <Card>
      <View style={styles.goods}>
        <GoodsImage source={review.goods_img} style={styles.picture} />
        <Text numberOfLines={2} style={styles.title}>
          {review.goods_title}
        </Text>
      </View>
      <StarChooser title="评价星级" withIcon={false} num={review.score} titleStyle={styles.bold} />
      <Text style={styles.content}>{review.content}</Text>
      {pictures.length > 0 && (
        <ImagePickerGrid
          justShow
          imageArr={pictures}
          justShowClick={index => openPictures(pictures, index, { counter: true })}
          style={styles.pictures}
        />
      )}
    </Card>
  );
}

interface Params {
  order_id: number | string;
  /** "ziying" for the mall. */
  type?: string;
}

/** What the user wrote about an order, to read and to delete. */
export default observer(function OrderReview({ route }: ScreenProps<{ ComDetail: Params }, 'ComDetail'>) {
  // An opener that gives no type is taken to mean the mall.
  const { order_id, type = 'ziying' } = route.params;
  const screen = useScreen();
  // Removing waits for a dialog and for the server. The lock spans both, so that a second tap in
  // the meantime does not start another round.
  const runOnce = useAsyncLock();
  // The loader stays the same function while the order does. It is run again through load, by the
  // retry and after a failed deletion.
  const { state, load } = useAnswered(useCallback(() => zyOrderStore.getEvaluateDetail({ order_id }), [order_id]));

  const remove = async () => {
    // Without a confirmation nothing is sent and the screen stays as it is.
    if (!(await confirmReceipt({ title: '确认删除评价？' }))) return;
    // If the server did not delete, the review is loaded again, so the screen shows what the
    // server holds now. No list is told, and the screen stays open.
    if (!(await zyOrderStore.evaluateDel({ order_id }))) return load();
    // Any type other than "ziying" counts as a local order. Without this event the lists would not
    // learn that the review is gone.
    if (type === 'ziying') {
      mallOrdersChanged();
    } else localOrdersChanged();
    // Closing comes first, and the toast then appears over the screen that the user returns to.
    screen.close();
    Toast.show('删除成功');
  };

  // goods_list falls back to an empty list, because the detail may lack it before an answer is in.
  const { goods_list = [], delivery, attitude } = zyOrderStore.evaluateDetail;
  // The order of the checks matters: an empty list means a deleted review only after loading and
  // failure are ruled out. The delete button belongs to the last branch, so it is there only with
  // a review to delete. It stands outside the ScrollView and so stays in place while the reviews
  // scroll.
  return (
    <SafeAreaView>
      <Header title="查看评价" containerStyle={styles.header} />
      {state === 'loading' ? (
        <LoadingView.Default />
      ) : state === 'failed' ? (
        <NetError doRefresh={load} />
      ) : goods_list.length === 0 ? (
        <View style={styles.none}>
          <Text>评价已删除</Text>
        </View>
      ) : (
        <>
          <ScrollView contentContainerStyle={styles.page}>
            {goods_list.map((review, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no name of their own
              <GoodsReview key={index} review={review} />
            ))}
            <Card>
              <Text style={styles.bold}>店铺评价</Text>
              <StarChooser title="送货服务" withIcon={false} num={delivery} style={styles.score} />
              <StarChooser title="服务态度" withIcon={false} num={attitude} style={styles.score} />
            </Card>
          </ScrollView>
          <Touchable accessibilityRole="button" onPress={() => runOnce(remove)} containerStyle={styles.remove}>
            <Image source={Images.deletecom} style={styles.removeIcon} />
            <Text>删除评价</Text>
          </Touchable>
        </>
      )}
    </SafeAreaView>
  );
});

/**
 * Sizes within px2dp are scaled to the screen, and those below it are taken as they stand.
 */
const styles = StyleSheet.create({
  ...px2dp({
    page: { paddingBottom: 20 },
    goods: { marginBottom: 24, flexDirection: 'row', alignItems: 'center' },
    picture: { width: 90, height: 90, borderRadius: 8 },
    title: { flex: 1, marginLeft: 20, fontSize: 13, lineHeight: 18 },
    content: { marginTop: 20, fontSize: 13, lineHeight: 20 },
    pictures: { paddingHorizontal: 0, paddingBottom: 0 },
    score: { marginTop: 24 },
    remove: { height: 96, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', backgroundColor: colors.elbg },
    removeIcon: { width: 32, height: 32, marginRight: 12 },
  }),
  header: { backgroundColor: colors.elbg },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  bold: { fontSize: 14, fontWeight: 'bold' },
});
