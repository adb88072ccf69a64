/*
 * Shows the voice broadcast setting of the shop and lets the merchant flip it. Every request leads
 * through the state: the switch can be used only while it is 'known', and 'failed' adds a view for
 * loading again. Reading and changing use the same service call, told apart by whether parameters
 * are given.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitSwitch } from '~/component/buttons/KitSwitch';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { shopLoginService } from '../login/shopLoginService';

/** Whether the shop's new orders are read out. */
export default function VoiceBroadcast() {
  // This starting value is a placeholder until load has answered; the switch is disabled for that
  // time.
  const [select, setSelect] = useState(true);
  const [state, setState] = useState<'busy' | 'known' | 'failed'>('busy');

  // The empty dependency list keeps one identity, so the effect below loads once per mount and not
  // after each render.
  const load = useCallback(async () => {
    const tell = failureTeller();
    try {
      const { audio_status } = await shopLoginService.settingAudio();
      setSelect(audio_status === 1);
      setState('known');
    } catch (error) {
      tell(error);
      setState('failed');
    }
  }, []);
  useEffect(() => void load(), [load]);

  const change = async () => {
    // Disables the switch during the request, so a second flip can't start from the same old
    // select.
    setState('busy');
    try {
      // The opposite of what is shown is sent: on sends 0, off sends 1. The switch itself moves
      // only after the server has accepted it, so a failure needs no undoing.
      await shopLoginService.settingAudio({ action: 'update', audio_status: select ? 0 : 1 });
      setSelect(!select);
    } catch (error) {
      Toast.errorHandle(error);
    }
    // Reached after a failure too, because the last value read or saved still holds.
    setState('known');
  };
  return (
    <SafeAreaView>
      <ShopHeader title="语音播报" containerStyle={styles.white} />
      <View style={styles.row}>
        <Text style={styles.label}>语音播报</Text>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="说明"
          onPress={() => Toast.show('店铺有新订单等消息时，会有语音播报消息')}
          containerStyle={styles.help}
        >
          <PlainImage source={kitImages.whatmean} style={styles.mark} />
        </Touchable>
        <KitSwitch label="语音播报" value={select} disabled={state !== 'known'} onChange={change} />
      </View>
      {state === 'failed' && <NetError doRefresh={load} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  row: { marginTop: 10, minHeight: 54, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  label: { fontSize: 15 },
  help: { marginRight: 'auto', padding: 10 },
  mark: { width: 15, height: 15 },
});
