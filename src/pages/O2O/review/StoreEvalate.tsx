/*
 * Sends a review of a shop that isn't tied to an order. Score, text and anonymity are state of the
 * page, while the pictures sit in the shared evaluateStore and have to be dropped when the page
 * goes. Publishing first checks the length of the text, then sends the review, tells the app of it
 * through an event, shows a toast and closes the screen.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { otoEvaluateApi } from '~/services/otoEvaluateApi';
import { evaluateStore, leastLength, tooShort } from '~/stores/evaluateStore';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { EvaluateImagePicker } from './EvaluateImagePicker';
import { AnonymousField, FormCard, ReviewText, ScoreField } from './reviewFields';

type Props = ScreenProps<{ StoreEvalate: { shop_id: number | string } }, 'StoreEvalate'>;

/** The review of a shop, without an order. */
export default observer(function StoreEvalate({ route }: Props) {
  const { shop_id } = route.params;
  const screen = useScreen();
  const answer = useAnswer();
  const [score, setScore] = useState(5);
  const [content, setContent] = useState('');
  const [isHide, setIsHide] = useState(true);
  // shop_image is the same list that the shop's part of a local order's review fills. It is read
  // inside an observer, so adding or deleting a picture redraws the page.
  const { shop_image, addShopImg, deleteShopImg } = evaluateStore;
  // Nothing runs on mount: the method itself is the effect's cleanup and is called when the page
  // unmounts. Calling it here would run it at the start instead.
  useEffect(() => evaluateStore.deleteAllShop, []);

  const publish = () => {
    if (content.length < leastLength) return Toast.show(tooShort);
    // The pictures are copied into a plain array, so later changes to the store's list don't reach
    // the request. "as const" keeps 1 and 0 as literal types, where they would otherwise widen to
    // number.
    const review = { shop_id, score, content, image: [...shop_image], is_anonymised: isHide ? 1 : 0, evaluate_type: 1 } as const;
    void answer(async () => {
      // The order matters: if this await rejects, neither the toast nor the close is reached, and
      // the form stays open with what was typed.
      await tellOfChange(otoEvaluateApi.fetchShopEvaluate(review), () => appEvents.emit('REFRSH_SHOP_EVALUTE'));
      Toast.show('评论成功！');
      screen.close();
    });
  };

  return (
    <SafeAreaView>
      <Header title="发表评价" containerStyle={styles.header} />
      <FormScroll style={styles.page}>
        <FormCard title="店铺评价">
          <ScoreField starSize={25} score={score} onChange={setScore} />
          <ReviewText text={content} onChange={setContent} />
          <EvaluateImagePicker pictures={shop_image} onAdd={addShopImg} onDelete={deleteShopImg} onLeave={screen.close} />
          <AnonymousField isOn={isHide} onToggle={() => setIsHide(!isHide)} />
        </FormCard>
      </FormScroll>
      <Button text="发表评价" onPress={publish} style={styles.publish} textStyle={styles.publishText} />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  page: { backgroundColor: colors.bodybg },
  publish: { borderRadius: 0, backgroundColor: colors.theme },
  publishText: { color: '#fff' },
});
