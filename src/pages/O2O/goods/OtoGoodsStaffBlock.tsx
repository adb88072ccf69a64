/*
 * Shows the worker of a service in three touch areas, each with its own route: the heading opens
 * the staff list for the goods, the middle row the worker, and the last line the worker's shop. It
 * keeps no state and loads nothing. GoodsScreen passes the worker in, and a new choice comes back
 * to that screen by an app event, which then draws this block again with the other worker.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import type { Worker } from '~/services/nearbyWorkerService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { experienceText, genderText, workerDistance } from '../workerTexts';

/** Who does a service. */
export function OtoGoodsStaffBlock({ worker, goods_id }: { worker: Worker; goods_id: number | string }) {
  // Both ids are the worker's: id opens the worker's page and shop_id the shop's. The goods' own
  // id goes only to the staff list.
  const { id, shop_id } = worker;
  // The column of texts takes the free width, so the distance stays at the right edge and a long
  // name is cut to one line instead of pushing it out. The arrow in the heading is part of a
  // string because JSX allows no bare > in its text.
  return (
    <View style={styles.block}>
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.goToRoute('StaffList', { goods_id })}
        containerStyle={[styles.row, styles.heading]}
      >
        <Text style={styles.title}>推荐员工</Text>
        <Text style={styles.small}>{'查看全部 >'}</Text>
      </Touchable>
      <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('StaffDetail', { id })} containerStyle={styles.row}>
        <Image source={worker.avatar} style={styles.avatar} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {worker.name}
          </Text>
          <Text style={styles.small}>
            {genderText(worker.gender)} 从业{experienceText(worker.experience)}
          </Text>
        </View>
        <Text style={styles.small}>{workerDistance(worker.distance)}</Text>
      </Touchable>
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.goToRoute('BusinessDetails', { shop_id })}
        containerStyle={styles.shop}
      >
        <Image source={Images.task_shop_icon} resizeMode="contain" style={styles.icon} />
        <Text numberOfLines={1} style={styles.small}>
          {worker.shop_name}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The shop line starts under the name: its left margin of 58 is the avatar's 48 plus the 10 beside
 * the texts. The avatar's radius of 24 is half its side and makes it a circle, so a new size means
 * changing all of these together.
 */
const styles = StyleSheet.create({
  block: { padding: 12, backgroundColor: colors.elbg },
  row: { flexDirection: 'row', alignItems: 'center' },
  heading: { marginBottom: 12, justifyContent: 'space-between' },
  title: { fontSize: 15, fontWeight: 'bold' },
  avatar: { width: 48, height: 48, borderRadius: 24 },
  texts: { flex: 1, marginHorizontal: 10, gap: 4 },
  name: { fontSize: 14, fontWeight: '500' },
  small: { fontSize: 12, color: colors.content },
  shop: { marginTop: 10, marginLeft: 58, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 14, height: 14, marginRight: 6 },
});
