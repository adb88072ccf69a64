/*
 * Fills the space of a local-life page with a picture, a text that no position is known and a
 * button that runs `locate`. It keeps no state and takes no props, so the button reports nothing
 * back to this component. The page height is computed once, when the module loads, and does not
 * follow later changes of the window.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Diment, navigationBarHeight, statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { locate } from './locate';

/** Stands in a local-life page whose content needs a position. */
export const OtoErrorPage = () => (
  <View style={styles.page}>
    <Image source={StartImages.dingweishibai} style={styles.picture} />
    <Text style={styles.text}>无定位信息，请核对是否授权定位信息</Text>
    <TouchableOpacity accessibilityRole="button" onPress={locate} style={styles.button}>
      <Text style={styles.buttonText}>重新加载</Text>
    </TouchableOpacity>
  </View>
);

/**
 * Subtracted as it stands, while the 88 of the head goes through `px2dp._px2dp` first.
 */
const tabBarHeight = 49;
/** What the page's head and the tab bar leave free. */
const pageHeight = Diment.size.height - statusBarHeight() - px2dp._px2dp(88) - tabBarHeight - navigationBarHeight;

/**
 * `pageHeight` is a minimum, so taller content can still stretch the page.
 */
const styles = StyleSheet.create({
  page: { minHeight: pageHeight, paddingTop: 120, paddingBottom: 60, alignItems: 'center', backgroundColor: colors.elbg },
  picture: { width: 219, height: 137 },
  text: { marginTop: 16, fontSize: 14, color: colors.content },
  button: {
    width: 104,
    height: 34,
    marginTop: 45,
    borderRadius: 17,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: colors.theme,
  },
  buttonText: { fontSize: 14, color: '#fff' },
});
