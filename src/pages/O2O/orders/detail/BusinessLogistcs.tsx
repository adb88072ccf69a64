/*
 * Shows one picture and one sentence for the delivery state given in the route's params; nothing
 * is loaded.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/**
 * Keyed by the type param. The pictures are numbers because React Native refers to bundled images
 * that way.
 */
const states: Record<number, [picture: number, text: string]> = {
  1: [Images.oto_psz, '商家配送中'],
  2: [Images.oto_sd, '商家已配送到达'],
};

/** How far an order has come that the merchant delivers in person. */
export default function BusinessLogistcs({ route }: ScreenProps<{ BusinessLogistcs: { type?: number } | undefined }, 'BusinessLogistcs'>) {
  // Opened without params, the screen takes type 1 and says 商家配送中. A type that isn't in the table,
  // such as 3, gives an empty pair: no picture and an empty text, but no crash.
  const [picture, text] = states[route.params?.type ?? 1] ?? [];
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="商家配送" containerStyle={styles.header} />
      <View style={styles.page}>
        {picture && <Image source={picture} resizeMode="contain" style={styles.picture} />}
        <Text style={styles.text}>{text}</Text>
      </View>
    </SafeAreaView>
  );
}

/**
 * Only the picture's size goes through px2dp; the other numbers are used as they stand.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
  page: { flex: 1, paddingBottom: 80, alignItems: 'center', justifyContent: 'center' },
  picture: { width: px2dp._px2dp(500), height: px2dp._px2dp(448) },
  text: { marginTop: 20, fontSize: 14, color: colors.content },
});
