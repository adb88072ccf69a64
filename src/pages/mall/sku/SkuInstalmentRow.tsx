/*
 * Draws the instalment plans as a row of radio buttons that scrolls sideways. It keeps no choice
 * of its own: the chosen position comes in as index and a tap goes out through cb. Standard holds
 * that position while its panel is open and writes it to instalmentStore on closing; only the note
 * on interest-free periods is read from the store here.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { InstalmentOption } from '~/services/mallOrderTypes';
import { instalmentStore } from '~/stores/instalmentStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface SkuInstalmentRowProps {
  /**
   * The choice is a position in this array and not a plan's number, so another order of the plans
   * would make the same index mean another plan.
   */
  data: readonly InstalmentOption[];
  /** The chosen plan. */
  index?: number;
  /** Gets nothing when the chosen plan is tapped again. */
  cb: (index?: number) => void;
}

/** The instalment plans of a goods. */
export const SkuInstalmentRow = observer(function SkuInstalmentRow({ data, index: chosen, cb }: SkuInstalmentRowProps) {
  // Reading both in the render lets the observer redraw the title when they change. The number is
  // shown only while isFree holds.
  const { isFree, freeInfo } = instalmentStore;
  return (
    <View style={styles.block}>
      <Text style={styles.title}>
        花呗分期
        {isFree && `(${freeInfo.number}期免息)`}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.plans}>
        {data.map((plan, index) => {
          // Compared strictly, since 0 is a valid choice and undefined means none. With index 0, a
          // tap on the first plan calls cb(undefined) and a tap on the second calls cb(1).
          const isChosen = index === chosen;
          const look = isChosen && styles.chosenText;
          return (
            <Touchable
              key={plan.number}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => cb(isChosen ? undefined : index)}
              containerStyle={[styles.plan, isChosen && styles.chosen]}
            >
              <Text style={[styles.name, look]}>
                {`分${plan.number}期（${Number(plan.is_interest_free) === 1 ? '0手续费' : '含手续费'}）`}
              </Text>
              <Text style={[styles.price, look]}>{`¥${plan.pay_price}/期`}</Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create(
  px2dp({
    block: { paddingVertical: 24, borderTopWidth: 1, borderColor: colors.divider },
    title: { fontSize: 14 },
    plans: { marginTop: 20, gap: px2dp._px2dp(20) },
    plan: {
      paddingVertical: 14,
      paddingHorizontal: 20,
      borderRadius: 8,
      borderWidth: 1,
      borderColor: colors.minebg,
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
    chosen: { borderColor: colors.theme, backgroundColor: '#FFF3EF' },
    chosenText: { color: colors.theme },
    name: { fontSize: 12 },
    price: { marginTop: 6, fontSize: 11, color: colors.content },
  }),
);
