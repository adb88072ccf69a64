/*
 * Lists the shops passed along with the route and signs the merchant in to the one tapped. The
 * screen fetches no list itself; ShopAuthLogin passes the choices on when a sign-in by text
 * message finds more than one. The chosen account goes to doLoginByShop, and finishLogin takes the
 * reply, begins the session and opens the dashboard.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { DebouncedTouchable } from '~/component/buttons/DebouncedTouchable';
import { PlainImage } from '~/component/image/PlainImage';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useAnswer } from '~/feedback/useAnswer';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { listOf } from '~/utils/replies';
import { finishLogin } from './finishLogin';
import { type ShopLoginChoice, shopLoginService } from './shopLoginService';

/**
 * Both the parameters and the list in them may be missing, hence the ?. and listOf where they are
 * read.
 */
type Params = { OtoShopList: { shopList?: readonly ShopLoginChoice[] } | undefined };

/** Which of their shops a merchant wants to run. */
export default function OtoShopList({ route }: ScreenProps<Params, 'OtoShopList'>) {
  const answer = useAnswer();
  // uid takes the shop account's user_id. A reply without an access_token makes finishLogin throw
  // before any session begins.
  const choose = (uid: number | string) => answer(() => shopLoginService.doLoginByShop({ uid }), finishLogin);
  return (
    <SafeAreaView>
      <ShopHeader containerStyle={styles.white} />
      <ScrollView contentContainerStyle={styles.list}>
        <Text style={styles.title}>轻触店铺选择登录</Text>
        {listOf(route.params?.shopList).map(({ user_id, img_url, name, category_name, address }) => (
          <DebouncedTouchable key={user_id} onPress={() => choose(user_id)} style={styles.card}>
            <PlainImage source={img_url} style={styles.picture} />
            <View style={styles.texts}>
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              <Text style={styles.more}>{category_name}</Text>
              <Text style={styles.more}>{address}</Text>
            </View>
          </DebouncedTouchable>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * minWidth 0 lets the column become narrower than its text, so a long name is cut to its one line
 * and stays within the card.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  list: { padding: 16, gap: 12 },
  title: { marginVertical: 8, fontSize: 20, fontWeight: 'bold' },
  card: { padding: 14, flexDirection: 'row', alignItems: 'center', borderRadius: 10, backgroundColor: colors.elbg },
  picture: { width: 64, height: 64, borderRadius: 8, backgroundColor: colors.minebg },
  texts: { flex: 1, minWidth: 0, marginLeft: 12, gap: 4 },
  name: { fontSize: 16, fontWeight: 'bold' },
  more: { fontSize: 13, lineHeight: 18, color: colors.content },
});
