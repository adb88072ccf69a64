/*
 * Shows a floating button that first asks for confirmation in a dialog. Only a confirmed request
 * goes to the server, and a toast tells how it ended.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Dialog } from '~/component/dialog';
import { Image } from '~/component/image/Image';
import { Toast } from '~/feedback/Toast';
import { configApi } from '~/services/configApi';
import { px2dp } from '~/theme/px2dp';

function askToCall() {
  Dialog.open({
    contentText: '是否确认呼叫，稍后客服会与您联系',
    isConfirmFull: true,
    // The success toast waits for the request to resolve. A rejection skips it and goes to the
    // toast's error handler, so it does not leave this callback.
    confirmPress: async () => {
      try {
        await configApi.userCall();
        Toast.show('已呼叫成功，我们将会稍后联系您');
      } catch (error) {
        Toast.errorHandle(error);
      }
    },
  });
}

/** Floats over a tab page: asks customer service to call back. */
export const CallButton = ({ callImg }: { callImg?: string }) => (
  <TouchableOpacity accessibilityRole="button" accessibilityLabel="联系客服" activeOpacity={0.8} onPress={askToCall} style={styles.button}>
    {callImg ? <Image source={callImg} style={styles.picture} /> : null}
  </TouchableOpacity>
);

const styles = StyleSheet.create(
  px2dp({
    button: { position: 'absolute', bottom: 160, right: px2dp._not(20), width: 120, height: 120 },
    picture: { width: '100%', height: '100%' },
  }),
);
