/*
 * Shows a header button whose label follows the managing state of a list; the tap is left to the
 * screen, which may refuse to begin managing when there are no goods.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { GoodsListStore } from './GoodsListStore';

/** In the header: begins and ends the ticking of goods. */
export const ManageButton = observer(function ManageButton({ store, onPress }: { store: GoodsListStore; onPress: () => void }) {
  // Read from the store during rendering, so the observer redraws when managing ends by itself.
  const label = store.isManaging ? '取消' : '管理';
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} containerStyle={styles.button}>
      <Text style={styles.text}>{label}</Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  button: { height: '100%', paddingHorizontal: 8, justifyContent: 'center' },
  text: { fontSize: 14 },
});
