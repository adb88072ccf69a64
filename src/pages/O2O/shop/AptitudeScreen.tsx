/*
 * Shows the business licence of a shop as a picture under a heading. The picture comes with the
 * route params, so nothing is loaded here, and a tap on it or its label opens it in the picture
 * viewer as a list of one.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { openPictures } from '~/component/pictures/openPictures';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

type Params = { shopAptitude: { data?: { business_license?: string } } | undefined };

/** A shop's licence. */
export default function AptitudeScreen({ route }: ScreenProps<Params, 'shopAptitude'>) {
  // Params and data may both be absent; the picture is then an empty string and the page still
  // draws.
  const { business_license = '' } = route.params?.data ?? {};
  return (
    <SafeAreaView>
      <Header title="商家资质" containerStyle={styles.header} />
      <ScrollView>
        <View style={styles.card}>
          <Text style={styles.title}>商家资质</Text>
          <Touchable accessibilityRole="button" onPress={() => openPictures([business_license], 0, { counter: true })}>
            <Text style={styles.label}>营业执照</Text>
            <Image source={business_license} resizeMode="contain" style={styles.picture} />
          </Touchable>
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * Full width at a fixed height: with the contain mode the whole licence stays visible, whatever
 * its proportions.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  card: { margin: 10, padding: 12, borderRadius: 10, backgroundColor: colors.elbg },
  title: { fontSize: 16, fontWeight: 'bold' },
  label: { marginVertical: 12, fontSize: 14 },
  picture: { width: '100%', height: 250 },
});
