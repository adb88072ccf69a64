/*
 * Lets the user choose who may comment and whether new comments are shown as a number. The values
 * live in the shared `communitySettingStore`, which is asked to load on mount; the message
 * overview reads the same store, so a change here shows there too. The inner component observes
 * the store and passes from loading or failure to the form, whose controls call the store's
 * setters and keep nothing themselves.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { KitSwitch } from '~/component/buttons/KitSwitch';
import { ScreenBoundary } from '~/component/CatchError';
import { FormSection } from '~/component/forms/FormSection';
import { PlainImage } from '~/component/image/PlainImage';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { storedPicture } from '../storedPictures';
import { communitySettingStore } from './communitySettingStore';

/** By the value of `comment_policy`. */
const policies = ['所有人', '我关注的人', '不可评论'];

/**
 * Doesn't observe the store: the header stays put while `Settings` redraws, and an error thrown
 * while that draws is caught by the boundary around both.
 */
export default function CommunitySetting() {
  useEffect(() => void communitySettingStore.init(), []);
  return (
    <ScreenBoundary name="SettingPage">
      <SafeAreaView contentBg={colors.minebg}>
        <Header title="设置" containerStyle={{ backgroundColor: colors.elbg }} />
        <Settings />
      </SafeAreaView>
    </ScreenBoundary>
  );
}

const Settings = observer(function Settings() {
  // The methods are taken off the store and called without it, so they have to stay bound to it.
  const { isKnown, hasFailed, comment_policy, comment_count_show, init, setPolicy, setCount_show } = communitySettingStore;
  // No form appears before the values are known, so a default can't pass for the user's choice.
  // Once they are known, a later failure doesn't take the form away.
  if (!isKnown) return hasFailed ? <NetError doRefresh={() => void init()} /> : <LoadingView.Default />;
  // A policy's position is the value sent: pressing the second row calls `setPolicy(1)`, so
  // reordering the titles would change their meaning. The switch is reversed: it is on when
  // `comment_count_show` is 0, and turning it off sends 1.
  return (
    <>
      <FormSection title="评论权限">
        {policies.map((title, value) => (
          <TouchableOpacity
            key={title}
            accessibilityRole="radio"
            accessibilityLabel={title}
            activeOpacity={0.5}
            aria-checked={value === comment_policy}
            onPress={() => setPolicy(value)}
            style={[styles.row, value > 0 && styles.line]}
          >
            <Text style={styles.title}>{title}</Text>
            {value === comment_policy && <PlainImage source={storedPicture('check')} style={styles.check} />}
          </TouchableOpacity>
        ))}
      </FormSection>
      <FormSection title="评论提醒">
        <View style={styles.row}>
          <Text style={styles.title}>数字不提醒</Text>
          <KitSwitch label="数字不提醒" value={comment_count_show === 0} onChange={isOff => setCount_show(isOff ? 0 : 1)} />
        </View>
      </FormSection>
    </>
  );
});

const styles = StyleSheet.create({
  row: { height: 50, flexDirection: 'row', alignItems: 'center' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  title: { flex: 1, fontSize: 14 },
  check: { width: 20, height: 20 },
});
