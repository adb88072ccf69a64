/*
 * Connects one `ShareSheetStore` to the sheet's frame and templates. After the opening pause the
 * store sets `canShare`, which mounts the kind's `Poster`; its captured picture comes back through
 * `posterCallBack` and replaces both the template and the spinner. A `Card` is mounted only while
 * the store wants one drawn. Target presses go directly to the store, and its observable fields
 * cause the next render.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { appStore } from '~/core/appStore';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { BaseImage } from '../image/Image';
import { ShareSheetFrame, type ShareTarget, SheetSpinner, useSheetAtRest } from './ShareSheetFrame';
import { type ShareMedia, ShareSheetStore } from './ShareSheetStore';
import type { ShareKind } from './shareKinds';
import type { ShareOptions } from './shareTypes';
import type { CapturedPicture } from './templates/Template';

/**
 * Shown in this order. The store handles 5 and 6 itself and passes the other numbers on as the
 * platform.
 */
const targets: ShareTarget<ShareMedia>[] = [
  { sharemedia: 2, name: '微信好友', icon: Images.new_share_wx },
  { sharemedia: 3, name: '朋友圈', icon: Images.new_share_pyq },
  { sharemedia: 5, name: '保存海报', icon: Images.new_share_hb },
  { sharemedia: 6, name: '小程序', icon: Images.new_share_mnwx },
  { sharemedia: 0, name: 'QQ', icon: Images.new_share_qq },
  { sharemedia: 4, name: 'QQ空间', icon: Images.new_share_qqkj },
];

function Preview({ uri, width, height }: CapturedPicture) {
  // A poster of 280 by 440 is shown 880 design units high and, by its aspect ratio, 560 wide. One
  // that is 500 high gets 1.8 and ends at 900 instead of 1000.
  const scale = height === 500 ? 1.8 : 2;
  return (
    <BaseImage
      source={{ uri }}
      accessibilityLabel="分享海报"
      style={[styles.preview, { height: px2dp._px2dp(height * scale), aspectRatio: width / height }]}
    />
  );
}

interface ShareSheetViewProps {
  kind: ShareKind;
  shareOptions: ShareOptions;
  /** Closes this sheet and no other. */
  modalHide: () => void;
  isOpen: () => boolean;
}

export const ShareSheetView = observer(function ShareSheetView({ kind, shareOptions, modalHide, isOpen }: ShareSheetViewProps) {
  // Created once per mounted sheet, so later changes to these props don't reach the store.
  const [store] = useState(() => new ShareSheetStore(kind, shareOptions, modalHide, isOpen));
  // `begin` is bound once by the store, so it can be passed bare and doesn't restart the timer on
  // a new render.
  useSheetAtRest(store.begin);

  const { Poster, Card, hasRewardNote } = kind;
  const { canShare, poster, isDrawingCard } = store;
  const template = { shareOptions, loaderror: store.loadError };
  return (
    <ShareSheetFrame
      targets={targets}
      onTarget={store.wechateShare}
      modalHide={modalHide}
      note={hasRewardNote ? '展示的红包金额为最大可能获得金额，实际可得金额由下单人的实际付款金额决定。' : undefined}
    >
      {canShare && !poster && (
        <Poster {...template} app_market_icon={appStore.appConfig.app_market_icon} urlCallBack={store.posterCallBack} />
      )}
      {Card && isDrawingCard && <Card {...template} urlCallBack={store.miniShotCallBack} />}
      {poster ? <Preview {...poster} /> : <SheetSpinner />}
    </ShareSheetFrame>
  );
});

const styles = px2dp({ preview: { marginTop: 40, marginBottom: 20, flexShrink: 1, borderRadius: 8 } });
