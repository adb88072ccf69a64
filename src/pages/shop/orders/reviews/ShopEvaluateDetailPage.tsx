/*
 * Shows the shop review and the goods reviews of one order, and puts under each either the
 * merchant's reply or a button that opens a shared reply dialog. Pressing a button remembers whose
 * review is meant, and confirming the dialog sends the text by the shop or the goods request. Once
 * accepted, the text is kept in local state under a key for that review, so the card shows it
 * without waiting for the reviews to be read again. A reply that comes with the loaded reviews
 * takes precedence over the local one.
 */
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PillButton } from '~/component/modals/PromptCard';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { ReviewCard } from '~/component/orders/ReviewCard';
import { EmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import type { ShopOrderRouteParams } from '../routes';
import { shopOrderService } from '../shopOrderService';
import type { ShopOrderReviews, ShopReview } from '../shopOrderTypes';
import { TextDialog } from '../TextDialog';
import { useFollowed } from '../useFollowed';

/** Whose review is answered: the shop's or that of a goods. */
type Target = { shop_id: number | string } | { goods_id: number | string };
/**
 * `goods 12` for a goods with id 12, `shop` for the shop. Lines of an order with the same
 * `goods_id` share a key, so a reply accepted for one stands under each of them; the request too
 * names only the order and the goods.
 */
const keyOf = (target: Target) => ('shop_id' in target ? 'shop' : `goods ${target.goods_id}`);

/** The buyer's reviews of an order, each of which the merchant answers once. */
export default function ShopEvaluateDetailPage({ route }: ScreenProps<ShopOrderRouteParams, 'ShopEvaluateDetailPage'>) {
  const { orderId = '0', isHot = false, title = '' } = route.params ?? {};
  const answer = useAnswer();
  // Keeps its identity while `orderId` stays the same, so a redraw doesn't hand the hook a new
  // function.
  const ask = useCallback(() => shopOrderService.getOrderRate({ order_id: orderId }), [orderId]);
  const { record: reviews, hasFailed, load } = useFollowed(ask, 'RefreshOrderDetail');
  // Closing the dialog hides it but leaves the target set; the next press on a reply button
  // overwrites it.
  const [target, setTarget] = useState<Target>();
  const [isAsking, setAsking] = useState(false);
  const [text, setText] = useState('');
  // Accepted ones stand at once, also when the reviews can't be read again.
  const [sent, setSent] = useState<Record<string, string>>({});

  // The dialog closes before the text is checked, so an empty text ends in a toast with the dialog
  // already gone.
  const send = () => {
    setAsking(false);
    if (!target) return;
    if (!text) return Toast.show('请输入回复评价内容');
    void answer(async () => {
      const reply = { order_id: orderId, reply_content: text };
      // `in` narrows the union, so each request gets just the id that belongs to it besides the
      // order and the text.
      const request =
        'shop_id' in target ? shopOrderService.replyShop({ ...reply, ...target }) : shopOrderService.replyOrder({ ...reply, ...target });
      // What follows runs only when this promise fulfils: after a rejection nothing is marked as
      // answered and the typed text stays for another try.
      await tellOfChange(request, load);
      setSent(before => ({ ...before, [keyOf(target)]: text }));
      setText('');
    }, noop);
  };

  // Props for one card. A score above 5 is drawn as 0 while 5 itself stays, and `images` is passed
  // on as `pictures`. With `reply_time` 0 and nothing in `sent` the text is undefined, which makes
  // `Reply` draw its button.
  const answerable = (review: ShopReview, of: Target, label = '商家回复：') => ({
    review: { ...review, score: review.score > 5 ? 0 : review.score, pictures: review.images },
    foot: (
      <Reply
        label={label}
        text={review.reply_time > 0 ? review.reply_content : sent[keyOf(of)]}
        onPress={() => {
          setTarget(of);
          setAsking(true);
        }}
      />
    ),
  });

  // With `isHot` the goods reviews are left out, even if the answer has some. A shop score of 0
  // means no shop review: its card is skipped, and the empty view appears only if no goods review
  // remains either.
  const renderReviews = ({ shop_evaluate: shop, goods_rate }: ShopOrderReviews) => {
    const ofGoods = isHot ? [] : goods_rate;
    if (!shop.score && ofGoods.length === 0) return <EmptyView hitText="暂无评价" />;
    return (
      <ScrollView contentContainerStyle={styles.page}>
        {shop.score > 0 && (
          <ReviewCard {...answerable(shop, { shop_id: shop.shop_id }, isHot ? '商家回复1：' : undefined)}>
            <Text style={styles.heading}>{(isHot && title) || '店铺评价'}</Text>
          </ReviewCard>
        )}
        {ofGoods.map((review, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two specs of one goods have the same id
          <ReviewCard key={index} {...answerable(review, { goods_id: review.goods_id })}>
            <GoodsRow logo={review.goods_image} title={review.goods_title} spec={review.goods_sku_spec} specIsText specIsWhole />
          </ReviewCard>
        ))}
      </ScrollView>
    );
  };
  // A record is tested for before a failure, so reviews at hand stay on screen and the error view
  // shows only when there are none.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="查看评价" containerStyle={styles.header} />
      {reviews ? renderReviews(reviews) : hasFailed ? <NetError doRefresh={load} /> : <LoadingView.Default />}
      <TextDialog
        visible={isAsking}
        hint="回复评价"
        text={text}
        onChange={setText}
        maxLength={100}
        sureText="发送"
        onClose={() => setAsking(false)}
        onSure={send}
      />
    </SafeAreaView>
  );
}

interface ReplyProps {
  /**
   * Drawn only above an answer; the button has its own fixed text.
   */
  label: string;
  /** Nothing while the merchant has not answered. */
  text?: string;
  /**
   * Reached only through the button, so an answered review can't open the dialog again.
   */
  onPress: () => void;
}

/**
 * Compares with undefined and not for emptiness: an empty reply text still counts as answered and
 * brings no button.
 */
const Reply = ({ label, text, onPress }: ReplyProps) =>
  text === undefined ? (
    <PillButton label="回复评价" onPress={onPress} style={styles.button} textStyle={styles.buttonText} />
  ) : (
    <View style={styles.reply}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  );

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  page: { paddingBottom: 20 },
  heading: { fontSize: 15, fontWeight: 'bold' },
  button: { height: 36, borderColor: colors.theme },
  buttonText: { fontSize: 14, color: colors.theme },
  reply: { padding: 12, borderRadius: 6, backgroundColor: colors.minebg },
  label: { fontSize: 12, color: colors.content },
  text: { marginTop: 4, fontSize: 13, lineHeight: 20 },
});
