/*
 * Shows the buyer of hot goods that the order is queued or has failed. It only reads the draft,
 * whose polling sets `view` and `queueId`, and redraws as they change. Any view but 'failed' is
 * drawn as waiting, so the caller has to choose when to mount it.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BorderButton } from '~/component/buttons/Button';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import type { OrderDraft } from './OrderDraft';

/** In place of the order while its buyer waits for hot goods, and when they are gone. Closing gives up the place. */
export const PopularQueue = observer(function PopularQueue({ draft, onClose }: { draft: OrderDraft; onClose: () => void }) {
  const hasFailed = draft.view === 'failed';
  // Drops whatever the header or button passes along, so `onClose` is called without arguments.
  const close = () => onClose();
  // While waiting, the button appears only once there is a `queueId` to cancel. A failure clears
  // that id, so `hasFailed` has to be tested as well to keep a way back. The header can close the
  // screen in either state.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header onBack={close} containerStyle={styles.white} />
      <View style={styles.content}>
        <Image source={hasFailed ? Images.yichang : Images.huobao} style={styles.picture} />
        <Text style={styles.title}>{hasFailed ? '商品抢购失败' : '商品太火爆了'}</Text>
        <Text style={styles.text}>{hasFailed ? '很遗憾，我们已为您尽力抢购了' : '我们正在加急为您抢购中'}</Text>
        {(hasFailed || draft.queueId !== undefined) && (
          <BorderButton
            text={hasFailed ? '返回商品详情' : '取消抢购'}
            onPress={close}
            borderRadius={20}
            borderColor={colors.theme}
            textStyle={styles.label}
            style={styles.button}
          />
        )}
      </View>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    content: { flex: 1, paddingTop: 160, alignItems: 'center' },
    picture: { width: 320, height: 320 },
    title: { marginTop: 40, fontSize: 18, fontWeight: 'bold' },
    text: { marginTop: 20, fontSize: 14, color: colors.content },
    button: { width: 280, height: 80, marginTop: 80 },
    label: { color: colors.theme },
  }),
);
