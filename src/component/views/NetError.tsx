import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { noop } from '~/config/constants';
import { Loading } from '~/feedback/Loading';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { Text } from '~/theme/Text';
import { Button } from '../buttons/Button';
import { Image } from '../image/Image';

type Refresh = (done: () => void) => unknown;

export interface NetErrorProps {
  hitText?: string;
  doRefresh?: Refresh;
  style?: StyleProp<ViewStyle>;
  /** Given by the navigator when this is a screen; its `doRefresh` goes first. */
  route?: { params?: { doRefresh?: Refresh } };
}

/** What stands in place of a page that failed to load. */
export function NetError({ hitText = '网络连接超时\n请检查您的手机是否联网', doRefresh = noop, style, route }: NetErrorProps) {
  const refresh = async () => {
    Loading.show();
    try {
      await (route?.params?.doRefresh ?? doRefresh)(noop);
    } catch {
      // The page that refreshes shows its own failure; this view simply stays.
    } finally {
      Loading.hide();
    }
  };

  return (
    <View style={[styles.box, style]}>
      <Image source={StartImages.net_error} style={styles.picture} />
      <Text style={styles.text}>{hitText}</Text>
      <Button text="刷新" onPress={refresh} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, width: '100%', justifyContent: 'center', alignItems: 'center' },
  picture: { width: 290, height: 260 },
  text: { marginTop: 30, fontSize: 14, lineHeight: 24, color: colors.content, textAlign: 'center' },
  button: { marginTop: 30, width: Diment.size.width * 0.4, borderRadius: 22 },
});
