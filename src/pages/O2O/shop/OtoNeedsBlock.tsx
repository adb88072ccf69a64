/*
 * Shows up to five tasks of a shop on a card, with a link to the full list when there are more.
 * The effect loads them for the current shop_id and again at each 'shopNeedsListRefresh' event.
 * Loads may overlap, so each carries a check that lets just the latest one change the state or
 * report its failure.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import { type OtoShopTask, otoShopApi } from '~/services/otoShopApi';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';
import { TaskRow } from './TaskRow';

interface NeedsBlockProps {
  shop_id?: number | string;
  /** Where the block lies in its page, less 30. */
  needsOnLayout?: (y: number) => void;
}

/** The first things that a shop looks for. */
export function OtoNeedsBlock({ shop_id = 0, needsOnLayout = noop }: NeedsBlockProps) {
  // List and total are kept in one state, so the link and the rows come from the same answer.
  const [{ list, total }, setTasks] = useState<{ list: OtoShopTask[]; total: Amount }>({ list: [], total: 0 });
  useEffect(() => {
    const turn = newest();
    const load = () => {
      const isNewest = turn();
      const tell = failureTeller();
      // Success and failure are two arguments of one then, so an error thrown while setting the
      // tasks isn't reported as a failed request.
      otoShopApi.getShopTaskList({ shop_id, page: 1, page_size: 5 }).then(
        tasks => isNewest() && setTasks(tasks),
        error => isNewest() && tell(error),
      );
    };
    load();
    const stopListening = appEvents.on('shopNeedsListRefresh', load);
    // The extra turn() outdates the request still under way, so an answer for the former shop_id,
    // or one that comes after unmounting, is dropped.
    return () => {
      stopListening();
      turn();
    };
  }, [shop_id]);
  // The y of a layout event is relative to the parent: at 130 the owner is told 100. With a total
  // of 5 the card already holds everything and shows no link; from 6 on it does.
  return (
    <View onLayout={({ nativeEvent }) => needsOnLayout(nativeEvent.layout.y - 30)} style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>商家需求</Text>
        {Number(total) > 5 && (
          <Touchable accessibilityRole="button" onPress={() => navigationService.openScreen('ShopNeedsList', { shop_id }, 'shop_id')}>
            <Text style={styles.link}>查看更多需求 &gt;</Text>
          </Touchable>
        )}
      </View>
      {list.map(task => (
        <TaskRow key={task.id} task={task} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 10, marginTop: 10, padding: 12, borderRadius: 10, backgroundColor: colors.elbg },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, fontWeight: 'bold' },
  link: { fontSize: 12, color: colors.content },
});
