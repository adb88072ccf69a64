/*
 * Shows the signed-in user's record as a list of rows and lets the user change it. Name and
 * picture gather in a ProfileEdits until "保存" is pressed, while sex, WeChat binding and clearing
 * the cache act as soon as they are chosen or confirmed. The record itself lives in the shared
 * userStore, and the component is an observer, so changes there redraw the rows. One piece of
 * state says which sheet or dialog is open.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { Image } from '~/component/image/Image';
import { Modal } from '~/component/modals/Modal';
import { OptionSheet } from '~/component/modals/OptionSheet';
import { PhotoSourceSheet } from '~/component/modals/PhotoSourceSheet';
import { ListItem } from '~/component/rows/ListItem';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { useWhileShown } from '~/core/useWhileShown';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { hostApp } from '~/host/app';
import { imageCache } from '~/host/imageCache';
import { imagePicker } from '~/host/imagePicker';
import type { CropOptions, PhotoSource } from '~/host/imagePicker/types';
import { requestReadPhone, reqWrite } from '~/native/permissions';
import type { UserInfo } from '~/services/userCenterTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { withAsyncLock } from '~/utils/asyncLock';
import { ProfileEdits } from './ProfileEdits';

const cropOptions: CropOptions = { width: 200, height: 200, isRound: true, confirmText: '选择', cancelText: '取消' };
/**
 * The keys are the values the record holds and the server is sent, the texts what the user sees.
 * Object.values lists integer-like keys in ascending order, so the sheet offers "男" first.
 */
const sexes: Record<string, string> = { '1': '男', '2': '女' };

/**
 * Dividing twice by 1024 turns bytes into megabytes with one decimal: 1572864 becomes "1.5M".
 * Number drops a trailing zero, so 2097152 gives "2M" and not "2.0M"; anything under about 0.05
 * shows as "0M".
 */
const cacheSize = async () => `${Number(((await imageCache.size()) / 1024 / 1024).toFixed(1))}M`;

/**
 * Defined outside the component, so useWhileShown gets the same function at each render. The
 * failure is handled here because the promise is not handed on.
 */
const askUser = () => void userStore.known().catch(failureTeller());

/** The signed-in user's profile and settings. */
export default observer(function SettingsScreen() {
  // Made once for the life of the screen: a new one at each render would lose the typed name and
  // the picked picture.
  const [edits] = useState(() => new ProfileEdits(userStore));
  // The lock has to outlast a render too, or a second tap after a redraw would meet a fresh lock
  // and start another logout.
  const [signOut] = useState(() => withAsyncLock(userStore.logout));
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const [memorySize, setMemorySize] = useState('0M');
  // At most one sheet or dialog can be open, since a single value names it; undefined means none.
  const [open, setOpen] = useState<'avatar' | 'sex' | 'wechat' | 'cache'>();
  const close = () => setOpen(undefined);

  useEffect(() => {
    // The second permission is asked for only once the first request has been answered, so the two
    // don't compete for the screen.
    void requestReadPhone().then(() => reqWrite());
    // If the size can't be read, the row keeps "0M"; that isn't worth a message.
    cacheSize().then(setMemorySize, () => {});
  }, []);
  useWhileShown(askUser);

  // Read while rendering, which is what makes the observer redraw when the store gets a new
  // record. Fields may still be missing before the record has arrived, so the rows must cope with
  // undefined.
  const { user, wechat } = userStore.userinfo;
  const { mobile } = user;
  // Returns the press handler and does not navigate by itself, so it can be called while
  // rendering.
  const go = (route: RouteName, params?: object) => () => navigationService.goToRoute(route, params);
  /** For what depends on the user's record, which may still have to be asked for. */
  const goAs = (routeOf: (user: UserInfo) => RouteName) => () =>
    void runOnce(async () => {
      try {
        // This may wait for the server, and the user can leave meanwhile. The check after it keeps
        // a late answer from opening a page over another screen. The route is chosen from the
        // awaited record: with has_password set the password row leads to "ChangingPwdPage",
        // otherwise to "settingPwd".
        const known = await userStore.known();
        if (screen.isOnTop()) navigationService.goToRoute(routeOf(known), { mobile: known.user.mobile });
      } catch (error) {
        // A failure is likewise told only while this screen is still on top.
        if (screen.isOnTop()) Toast.errorHandle(error);
      }
    });

  // takePicture can be passed bare because ProfileEdits binds its methods. The picture is only
  // held there and shown as a preview; nothing is uploaded before "保存".
  const changeAvatar = (source: PhotoSource) => void imagePicker.cropped(source, cropOptions).then(edits.takePicture, Toast.errorHandle);

  const clearCache = async () => {
    if (hostApp.os === 'ios') Toast.show('清除成功！');
    await imageCache.clear();
    // Measured after the clearing has finished, since an earlier reading would still give the old
    // size. On iOS the row ends up without a size.
    setMemorySize(hostApp.os === 'ios' ? '' : await cacheSize());
  };

  return (
    <SafeAreaView statusBg={colors.mainColor}>
      <Header
        title="设置"
        rightComponent={
          <Touchable accessibilityRole="button" onPress={() => void edits.save()} containerStyle={styles.save}>
            <Text style={styles.saveText}>保存</Text>
          </Touchable>
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="修改头像"
          onPress={() => setOpen('avatar')}
          containerStyle={styles.avatarRow}
        >
          <Image source={edits.avatarSource || Images.default_icon} placeholder={Images.default_icon} style={styles.avatar} />
          <View style={styles.badge}>
            <ControlIcon name="camera" size={11} color={colors.elbg} />
          </View>
        </Touchable>
        <View style={styles.nameRow}>
          <Text>昵称</Text>
          <TextInput
            value={edits.name}
            onChangeText={edits.filterName}
            placeholder="1-32个字符，可由数字、英文、汉字组成"
            placeholderTextColor={colors.content}
            allowFontScaling={false}
            style={styles.name}
          />
          {edits.name !== '' && (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="清空昵称"
              onPress={() => edits.filterName('')}
              containerStyle={styles.clear}
            >
              <ControlIcon name="times-circle" size={16} color="#bcbcbc" />
            </Touchable>
          )}
        </View>
        <ListItem title="手机号" tip={mobile} />
        <ListItem title="性别" tip={sexes[user.sex ?? '']} onPress={() => setOpen('sex')} />
        <ListItem title="微信绑定" tip={wechat.is_bind ? wechat.nickname : '未绑定'} onPress={() => setOpen('wechat')} />
        <ListItem title="设置密码" top={20} onPress={goAs(known => (known.has_password ? 'ChangingPwdPage' : 'settingPwd'))} />
        <ListItem title="修改支付密码" onPress={goAs(() => 'ChangPayPage')} />
        <ListItem title="隐私设置" onPress={go('PrivacyPage')} />
        <ListItem title="收货地址" onPress={go('ShoppingAddress', { isfromUser: true })} />
        <ListItem title="清除缓存" top={20} tip={memorySize} onPress={() => setOpen('cache')} />
        <ListItem title={`关于${hostApp.displayName}APP`} tip={`当前版本${hostApp.version}`} onPress={go('AboutAPP')} />
        {hostApp.os === 'android' && <ListItem title="声明" onPress={go('Statement')} />}
        <Button text="退出登录" onPress={() => void signOut()} style={styles.signOut} textStyle={styles.signOutText} />
      </ScrollView>

      <PhotoSourceSheet visible={open === 'avatar'} title="修改头像" onClose={close} onChoose={changeAvatar} />
      <OptionSheet
        visible={open === 'sex'}
        title="修改性别"
        options={Object.values(sexes)}
        cancelOption={hostApp.os === 'ios'}
        onClose={close}
        onChoose={choice => void userStore.updateUserSex({ sex: choice === sexes['1'] ? '1' : '2' })}
      />
      <Modal
        visible={open === 'wechat'}
        setModalVisible={close}
        title="温馨提示"
        content={wechat.is_bind ? '确定解除微信绑定吗？' : '确定绑定微信吗？'}
        onConfirm={isConfirmed => {
          // Binding goes through the edits, not straight to the store, because a successful one
          // must also drop the unsaved name and picture, which would otherwise hide those from
          // WeChat. Unbinding leaves the edits alone.
          if (isConfirmed) void (wechat.is_bind ? userStore.unbindWechat() : edits.bindWechat());
        }}
      />
      <Modal
        visible={open === 'cache'}
        setModalVisible={close}
        title="温馨提示"
        content="是否清除缓存"
        onConfirm={isConfirmed => {
          // The handler is told the answer, so a refusal arrives here too and must change nothing.
          if (isConfirmed) void clearCache();
        }}
      />
    </SafeAreaView>
  );
});

/**
 * Sizes inside px2dp are converted for the screen, those after it are used as written, so a number
 * can't be moved between the groups unchanged. The radii of avatar and badge are half their sides,
 * 70 of 140 and 22 of 44, which makes them circles.
 */
const styles = StyleSheet.create({
  ...px2dp({
    content: { paddingBottom: 60 },
    save: { height: '100%', justifyContent: 'center', paddingHorizontal: 10 },
    avatarRow: { alignSelf: 'center', marginVertical: 40 },
    avatar: { width: 140, height: 140, borderRadius: 70 },
    badge: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      width: 44,
      height: 44,
      borderRadius: 22,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.deepMainColor,
    },
    // As high and indented as the other rows.
    nameRow: {
      height: 90,
      paddingLeft: 50,
      paddingRight: 60,
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
      backgroundColor: colors.elbg,
    },
    clear: { padding: 10, marginRight: -10 },
    signOut: { marginTop: 60, marginHorizontal: 50, borderRadius: 44, backgroundColor: colors.theme },
  }),
  name: { flex: 1, minWidth: 0, height: '100%', paddingVertical: 0, textAlign: 'right', fontSize: 12, color: colors.font },
  saveText: { fontSize: 15 },
  signOutText: { color: colors.elbg },
});
