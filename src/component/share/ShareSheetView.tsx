import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, type ImageSourcePropType, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { appStore } from '~/core/appStore';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { useOverlayProgress } from '~/feedback/overlay/motion';
import { hostApp } from '~/host/app';
import { Diment, navigationBarHeight } from '~/host/metrics';
import { reqWrite } from '~/native/permissions';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { DebouncedTouchable } from '../buttons/DebouncedTouchable';
import { BaseImage } from '../image/Image';
import { type ShareMedia, ShareSheetStore } from './ShareSheetStore';
import type { ShareKind } from './shareKinds';
import type { ShareOptions } from './shareTypes';
import type { CapturedPicture } from './templates/Template';

const targets: { sharemedia: ShareMedia; name: string; icon: ImageSourcePropType }[] = [
  { sharemedia: 2, name: '微信好友', icon: Images.new_share_wx },
  { sharemedia: 3, name: '朋友圈', icon: Images.new_share_pyq },
  { sharemedia: 5, name: '保存海报', icon: Images.new_share_hb },
  { sharemedia: 6, name: '小程序', icon: Images.new_share_mnwx },
  { sharemedia: 0, name: 'QQ', icon: Images.new_share_qq },
  { sharemedia: 4, name: 'QQ空间', icon: Images.new_share_qqkj },
];

interface ShareTargetButtonProps {
  icon: ImageSourcePropType;
  name: string;
  sharemedia: ShareMedia;
  onPress: (sharemedia: ShareMedia) => void;
}

function ShareTargetButton({ icon, name, sharemedia, onPress }: ShareTargetButtonProps) {
  return (
    <DebouncedTouchable onPress={() => onPress(sharemedia)} style={styles.target}>
      <BaseImage source={icon} resizeMode="contain" style={styles.icon} />
      <Text style={styles.label}>{name}</Text>
    </DebouncedTouchable>
  );
}

function Preview({ uri, width, height }: CapturedPicture) {
  const scale = height === 500 ? 1.8 : 2;
  return (
    <BaseImage
      source={{ uri }}
      accessibilityLabel="分享海报"
      style={[styles.preview, { height: px2dp._px2dp(height * scale), aspectRatio: width / height }]}
    />
  );
}

const Spinner = () => <ActivityIndicator size="large" color="#F9F9F9" />;

interface ShareSheetViewProps {
  kind: ShareKind;
  shareOptions: ShareOptions;
  /** Closes this sheet and no other. */
  modalHide: () => void;
  isOpen: () => boolean;
}

export const ShareSheetView = observer(function ShareSheetView({ kind, shareOptions, modalHide, isOpen }: ShareSheetViewProps) {
  const [store] = useState(() => new ShareSheetStore(kind, shareOptions, modalHide, isOpen));
  useEffect(() => {
    if (hostApp.os === 'android') reqWrite();
    const timer = setTimeout(store.begin, 250);
    return () => clearTimeout(timer);
  }, [store]);

  const slide = useOverlayProgress().interpolate({ inputRange: [0, 1], outputRange: [Diment.size.height / 3, 0] });
  const { Poster, Card, hasRewardNote } = kind;
  const { canShare, poster, isDrawingCard } = store;
  const template = { shareOptions, loaderror: store.loadError };
  return (
    <LayerFrame align="fill" onBackdrop={modalHide}>
      <View style={styles.area}>
        {canShare && !poster && (
          <Poster {...template} app_market_icon={appStore.appConfig.app_market_icon} urlCallBack={store.posterCallBack} />
        )}
        {Card && isDrawingCard && <Card {...template} urlCallBack={store.miniShotCallBack} />}
        {poster ? <Preview {...poster} /> : <Spinner />}
      </View>
      <Animated.View style={[styles.panel, { transform: [{ translateY: slide }] }]}>
        {hasRewardNote && <Text style={styles.note}>展示的红包金额为最大可能获得金额，实际可得金额由下单人的实际付款金额决定。</Text>}
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.targets}>
          {targets.map(target => (
            <ShareTargetButton key={target.sharemedia} {...target} onPress={store.wechateShare} />
          ))}
        </ScrollView>
        <Pressable accessibilityRole="button" onPress={modalHide} style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}>
          <Text style={styles.cancelText}>取消</Text>
        </Pressable>
      </Animated.View>
    </LayerFrame>
  );
});

const styles = StyleSheet.create(
  px2dp({
    area: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
    preview: { marginTop: 40, marginBottom: 20, flexShrink: 1, borderRadius: 8 },
    panel: {
      paddingBottom: px2dp._not(navigationBarHeight),
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      backgroundColor: '#fff',
      overflow: 'hidden',
    },
    note: { paddingTop: 24, paddingHorizontal: 30, fontSize: 12, lineHeight: 17, color: '#959595' },
    targets: { paddingVertical: 30 },
    target: { width: 166.67, alignItems: 'center' },
    icon: { width: 68, height: 68, borderRadius: 34 },
    label: { marginTop: 12, fontSize: 12, lineHeight: 17 },
    cancel: { height: 90, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1, borderTopColor: '#EDEDED' },
    cancelText: { fontSize: 16 },
    pressed: { backgroundColor: '#F4F4F4' },
  }),
);
