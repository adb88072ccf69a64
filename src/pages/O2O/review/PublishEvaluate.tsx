/*
 * Lets a customer review an order: first its shop, then its goods one by one. Scores, texts and
 * pictures live in the shared evaluateStore and not in the page, so begin is called on it both on
 * entry and on leaving. Whether the order is of local life or of the mall decides which details
 * are loaded, which shop card is drawn and which publish call is made. A successful publish leads
 * on to the success page.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { openDialog } from '~/feedback/openDialog';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { evaluateStore } from '~/stores/evaluateStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { EvaluateImagePicker } from './EvaluateImagePicker';
import { EvaluateInputBlock } from './EvaluateInputBlock';
import { AnonymousField, FormCard, ReviewText, ScoreField } from './reviewFields';

interface Params {
  order_id: number | string;
  /** "oto" for local life; else the mall. */
  type?: string;
  /** Of local life: hot goods and home services, whose goods aren't reviewed one by one. */
  isHot?: boolean;
  /** Heading of the shop's part. */
  title?: string;
}

/** The review of an order. */
export default observer(function PublishEvaluate({ route }: ScreenProps<{ PublishEvaluate: Params }, 'PublishEvaluate'>) {
  const { order_id, type, isHot = false, title } = route.params;
  const isLocal = type === 'oto';
  const screen = useScreen();
  const runOnce = useAsyncLock();

  // begin runs before the load and once more as the cleanup, when the page goes or another order
  // takes its place. The load isn't awaited: the page is an observer and draws the goods once
  // orderData holds them.
  useEffect(() => {
    evaluateStore.begin();
    void (isLocal ? evaluateStore.getOtoOrderDetail({ order_id }) : evaluateStore.getZiYingOrderDetails({ order_id, is_unique: 1 }));
    // Returned and not called: React runs it later without a receiver, so begin has to work
    // detached from evaluateStore.
    return evaluateStore.begin;
  }, [order_id, isLocal]);

  // One question serves the header's back button and the image pickers alike; on this way out the
  // screen closes only from the confirm press.
  const askToLeave = useLeaveQuestion(() =>
    openDialog.confirm({ contentText: '确认取消本次评论', cancelText: '取消', confirmText: '确定', confirmPress: () => screen.close() }),
  );

  const publish = async () => {
    const isPublished = await (isLocal ? evaluateStore.publishOtoEvalute(order_id) : evaluateStore.publishZiyingEvalute(order_id));
    // The user may have gone elsewhere while the request ran. Without the isOnTop check the
    // success page would open over whatever they are looking at by then.
    if (isPublished && screen.isOnTop()) navigationService.goToRoute('ComSucPages', { type: isLocal ? 'oto' : 'zy' });
  };

  return (
    <SafeAreaView>
      <Header
        title="发表评价"
        onBack={askToLeave}
        containerStyle={styles.header}
        rightComponent={
          <Touchable accessibilityRole="button" onPress={() => void runOnce(publish)} containerStyle={styles.publish}>
            <Text style={styles.publishText}>发布</Text>
          </Touchable>
        }
      />
      <FormScroll style={styles.page}>
        {isLocal ? <LocalShopPart title={title || '店铺评价'} onLeave={askToLeave} /> : <MallShopPart />}
        {!isHot &&
          evaluateStore.orderData.map((row, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two specs of one goods share its id
            <EvaluateInputBlock key={index} row={row} onLeave={askToLeave} />
          ))}
      </FormScroll>
    </SafeAreaView>
  );
});

/**
 * Reads the shop's fields itself, as an observer, so that typing a text redraws this card and not
 * the page with its goods. The store's methods are handed over bare and therefore must not rely on
 * being called on the store.
 */
const LocalShopPart = observer(function LocalShopPart({ title, onLeave }: { title: string; onLeave: () => void }) {
  const store = evaluateStore;
  return (
    <FormCard title={title}>
      <ScoreField score={store.delivery} onChange={store.changeDeliveryScore} />
      <ReviewText text={store.shop_content} onChange={store.changeShop_content} />
      <EvaluateImagePicker pictures={store.shop_image} onAdd={store.addShopImg} onDelete={store.deleteShopImg} onLeave={onLeave} />
      <AnonymousField isOn={store.shop_is_anonymised} onToggle={store.changeShop_is_anonymised} />
    </FormCard>
  );
});

/**
 * delivery is the same store field that the local part shows as its only score. Here it is the
 * first of two, and the mall's shop gets no text, pictures or anonymity.
 */
const MallShopPart = observer(function MallShopPart() {
  const store = evaluateStore;
  return (
    <FormCard title="店铺评价">
      <ScoreField label="店铺评价" score={store.delivery} onChange={store.changeDeliveryScore} />
      <ScoreField label="服务态度" score={store.attitude} onChange={store.changeAttitudeScore} />
    </FormCard>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  page: { backgroundColor: colors.bodybg },
  publish: { margin: -12, padding: 12 },
  publishText: { fontSize: 15, color: colors.theme },
});
