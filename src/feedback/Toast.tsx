/*
 * Adds two illustrated toasts to a plain one. Both hand their bubble to `plain.show`, so all of
 * them share one handle and one timer, and each new toast replaces the one before.
 */
import { Image, StyleSheet, View } from 'react-native';
import { StartImages } from '~/theme/icons/startImages';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import { createToast, type ToastOptions, toastStyles } from './createToast';

const plain = createToast({ top: 90 });

export const Toast = {
  ...plain,

  successShow(message = '登录成功', options?: ToastOptions) {
    const component = (
      <View style={[toastStyles.bubble, styles.row]}>
        <ToviIcon name="dengluchenggong" size={18} color="#fff" />
        <Text style={[toastStyles.text, styles.besideGlyph]}>{message}</Text>
      </View>
    );
    // `component` comes after the spread, so the picture wins over one in `options`, while
    // duration and position still pass through.
    plain.show(message, { ...options, component });
  },

  /** Goods received. */
  ShowSH(message = '收货成功', options?: ToastOptions) {
    const component = (
      <View style={[toastStyles.bubble, styles.column]}>
        <Image source={StartImages.sureSH} style={styles.picture} />
        <Text style={[toastStyles.text, styles.belowPicture]}>{message}</Text>
      </View>
    );
    plain.show(message, { ...options, component });
  },
};

/**
 * The column drops the bubble's vertical padding; the margins of the picture and the text space it
 * instead.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  besideGlyph: { marginLeft: 6, flexShrink: 1 },
  column: { alignItems: 'center', paddingVertical: 0 },
  picture: { width: 32, height: 32, marginTop: 15 },
  belowPicture: { marginTop: 5, marginBottom: 12 },
});
