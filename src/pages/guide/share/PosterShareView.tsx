/*
 * Shows a share sheet that goes through three stages: a spinner until the sheet is at rest, the
 * posters being drawn, and a carousel of the captured pictures. `PosterShareStore` holds the
 * stage; the posters report to it, and its `posters` replace them once all have reported. The
 * buttons of the frame call the store directly, and its loading flag lays a spinner over the rest.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { BaseImage } from '~/component/image/Image';
import { ShareSheetFrame, type ShareTarget, SheetSpinner, useSheetAtRest } from '~/component/share/ShareSheetFrame';
import type { ShareOptions } from '~/component/share/shareTypes';
import { GoodsPoster } from '~/component/share/templates/GoodsPoster';
import type { CapturedPicture } from '~/component/share/templates/Template';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { type PosterMedia, PosterShareStore } from './PosterShareStore';

/**
 * The store looks up 0, 2 and 4 in its table of apps, while 3 leads to posting and 5 to the album.
 * The buttons stand in the order given here.
 */
const targets: ShareTarget<PosterMedia>[] = [
  { sharemedia: 2, name: '微信好友', icon: Images.new_share_wx },
  { sharemedia: 3, name: '微信朋友圈', icon: Images.new_share_pyq },
  { sharemedia: 5, name: '保存海报', icon: Images.new_share_hb },
  { sharemedia: 0, name: 'QQ', icon: Images.new_share_qq },
  { sharemedia: 4, name: 'QQ空间', icon: Images.new_share_qqkj },
];

interface PosterShareViewProps {
  shareOptions: readonly ShareOptions[];
  modalHide: () => void;
  isOpen: () => boolean;
}

export const PosterShareView = observer(function PosterShareView({ shareOptions, modalHide, isOpen }: PosterShareViewProps) {
  // The initializer runs once per mounted sheet, so later props don't reach the store. Its methods
  // can be passed bare below because it binds them.
  const [store] = useState(() => new PosterShareStore(shareOptions, modalHide, isOpen));
  // Drawing waits for this call: `begin` sets `canShare`, which mounts the posters.
  useSheetAtRest(store.begin);
  const { canShare, posters, showLoading } = store;
  return (
    <ShareSheetFrame targets={targets} onTarget={store.wechateShare} modalHide={modalHide}>
      {!canShare && <SheetSpinner />}
      {canShare && !posters && (
        <>
          {shareOptions.map((options, place) => (
            <GoodsPoster
              // biome-ignore lint/suspicious/noArrayIndexKey: the posters of a sheet stay as they are
              key={place}
              shareOptions={options}
              urlCallBack={poster => store.report(place, poster)}
              loaderror={() => store.report(place)}
            />
          ))}
          <LoadingView text="正在生成中" />
        </>
      )}
      {posters && <Posters posters={posters} onBeside={modalHide} />}
      {showLoading && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingView />
        </View>
      )}
    </ShareSheetFrame>
  );
});

interface PostersProps {
  posters: readonly CapturedPicture[];
  /** A tap on the ground beside a poster. */
  onBeside: () => void;
}

function Posters({ posters, onBeside }: PostersProps) {
  const [shown, setShown] = useState(0);
  // The tallest poster sets the height: 440 and 500 give 2 * 500 = 1000, which is scaled below.
  // The store hands over `posters` only with at least one in it, so the maximum is a real height.
  const height = 2 * Math.max(...posters.map(poster => poster.height));
  // The inner Touchable has no action and takes the taps on the poster itself, so that only those
  // beside it close the sheet. `accessible={false}` on both leaves the labelled picture reachable
  // for a screen reader. The callback stays the same when `shown` changes.
  const renderPoster = useCallback(
    ({ item: { uri, width, height } }: { item: CapturedPicture }) => (
      <Touchable accessible={false} onPress={onBeside} containerStyle={styles.ground}>
        <Touchable accessible={false} containerStyle={[styles.poster, { aspectRatio: width / height }]}>
          <BaseImage source={{ uri }} accessibilityLabel="分享海报" style={styles.picture} />
        </Touchable>
      </Touchable>
    ),
    [onBeside],
  );
  // The row of dots keeps its height even when a single poster leaves it empty.
  return (
    <>
      <BannerCarousel
        data={posters}
        renderItem={renderPoster}
        autoplay={false}
        onSnapToItem={setShown}
        containerCustomStyle={[styles.carousel, { height: px2dp._px2dp(height) }]}
      />
      <View style={styles.dots}>
        {posters.length > 1 &&
          posters.map((poster, place) => <View key={poster.uri} style={[styles.dot, place === shown && styles.current]} />)}
      </View>
    </>
  );
}

/**
 * The carousel may shrink on a low screen. The posters follow its height and get their width from
 * their ratio, so 280 by 440 keeps its shape.
 */
const styles = StyleSheet.create(
  px2dp({
    carousel: { flexGrow: 0, flexShrink: 1, marginTop: 40 },
    ground: { height: '100%', alignItems: 'center' },
    poster: { height: '100%' },
    picture: { width: '100%', height: '100%', borderRadius: 8 },
    dots: { height: 48, flexDirection: 'row', alignItems: 'center' },
    dot: { width: 12, height: 12, marginHorizontal: 6, borderRadius: 6, backgroundColor: 'rgba(255,255,255,0.5)' },
    current: { backgroundColor: colors.elbg },
  }),
);
