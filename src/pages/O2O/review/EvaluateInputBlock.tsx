/*
 * Draws one card with the goods on top and the fields of its review below. The card holds no
 * state: values come from the row, and changes go to evaluateStore. As an observer it draws again
 * when observable values it has read from the row change. Only leaving is passed up to the parent,
 * through onLeave.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { type EvaluateGoodsRow, evaluateStore } from '~/stores/evaluateStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { EvaluateImagePicker } from './EvaluateImagePicker';
import { AnonymousField, FormCard, ReviewText, ScoreField } from './reviewFields';

/** The review of one goods of an order. */
export const EvaluateInputBlock = observer(function EvaluateInputBlock({ row, onLeave }: { row: EvaluateGoodsRow; onLeave: () => void }) {
  // The store is told by this id which review a change belongs to, so the handlers below pass it
  // along.
  const { goods_id } = row;
  // The score goes through Number, so one kept as text works too. The spec is chosen with a
  // ternary rather than &&, since an empty text would otherwise land directly in a View, where
  // React Native expects text inside Text.
  return (
    <FormCard>
      <View style={styles.goods}>
        <GoodsImage source={row.logo} style={styles.logo} />
        <View style={styles.texts}>
          <Text numberOfLines={1}>{row.title}</Text>
          {row.goods_sku_spec ? (
            <Text numberOfLines={1} style={styles.spec}>
              {row.goods_sku_spec}
            </Text>
          ) : null}
        </View>
      </View>
      <ScoreField score={Number(row.score)} onChange={score => evaluateStore.changeScore(score, goods_id)} />
      <ReviewText text={row.content} onChange={text => evaluateStore.changeEvaluateContent(text, goods_id)} />
      <EvaluateImagePicker
        pictures={row.file}
        onAdd={address => evaluateStore.addImg(address, goods_id)}
        onDelete={index => evaluateStore.deleteImg(index, goods_id)}
        onLeave={onLeave}
      />
      <AnonymousField isOn={row.anonymous} onToggle={() => evaluateStore.changeAnonymous(goods_id)} />
    </FormCard>
  );
});

const styles = StyleSheet.create({
  goods: { marginBottom: 8, flexDirection: 'row', alignItems: 'center' },
  logo: { width: 45, height: 45, borderRadius: 4 },
  texts: { flex: 1, marginLeft: 10, gap: 4 },
  spec: { fontSize: 12, color: colors.content },
});
