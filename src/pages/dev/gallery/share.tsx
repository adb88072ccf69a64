/*
 * Lists one row for each kind of share and opens the share modal with a matching sample. `samples`
 * drives the list and `titles` names its rows; both are keyed by the same number, which is also
 * passed on as `shareType`. Two rows stand outside the table: the test sheet, whose visibility is
 * this component's only state, and a product share titled as delisted.
 */
import { useState } from 'react';
import { ListItem } from '~/component/rows/ListItem';
import { miniCodeLink, miniRouter } from '~/component/share/miniCode';
import { ShareModal, type ShareParams, type ShareType } from '~/component/share/ShareModal';
import { settings } from '~/config/settings';
import { TestShareSheet } from './TestShareSheet';

const picture = (name: string) => `${settings.storageUrl}/share/${name}.svg`;

const mini_share = { page: 'pages/index/index', scene: 'id=1' };
/**
 * The mini program's code and the web code get the same link here, built from the same page and
 * scene.
 */
const code = { mnqr: miniCodeLink(mini_share), h5qr: miniCodeLink(mini_share), mnRouter: miniRouter(mini_share) };
const card = `${settings.storageUrl}/banner/1.svg`;

/**
 * Shared by samples 7 and 8: the list takes it as it is, the article spreads it and adds its own
 * title, author and text.
 */
const school = {
  mini_share,
  config: {
    list_share_poster_image: picture('school'),
    list_share_default_image: picture('schoolCard'),
    list_share_content: '商学院：每天十分钟，学会经营',
    detail_share_head_image: picture('schoolHead'),
    detail_share_poster_bottom_image: picture('schoolFoot'),
  },
};

/**
 * The `Record` over `ShareType` makes the compiler ask for a title as soon as a new kind is added.
 */
const titles: Record<ShareType, string> = {
  1: '本地商品',
  2: '本地店铺',
  3: '商城商品',
  4: '商城店铺',
  5: '装修页面',
  6: '商品列表',
  7: '商学院列表',
  8: '商学院文章',
  9: '直播间列表',
  10: '商城幸运拼团',
  11: '本地幸运拼团',
  12: '幸运拼团列表',
};

const samples: ShareParams = {
  1: { id: 1017 },
  2: { id: 501 },
  3: { good_id: 1002 },
  4: { shop_id: 2 },
  5: { id: 1, type: 'page', shareInfo: { share_image: picture('page'), mini_share_text: '春日好物季', mini_share_image: card } },
  6: { ...code, listImg: picture('goodsList'), bgImg: picture('listGround'), qrTitle: '附近爆品限时抢购', miniUri: card },
  7: school,
  8: {
    ...school,
    title: '新店开张，怎样留住第一批客人？',
    mine_share_img: `${settings.storageUrl}/shop/2.svg`,
    avatar: `${settings.storageUrl}/avatar/2.svg`,
    author: '林老师',
    share_content:
      '开店头一个月最要紧的不是卖多少，而是让来过的人愿意再来。这三个小办法，今天就能用上：记住熟客的名字，送一张下次能用的券，隔天发一句问候。',
  },
  9: { mini_share, shareInfo: { share_image: picture('live'), mini_share_image: card } },
  10: { cycle_id: 203 },
  11: { id: 1005 },
  12: { ...code, homeShareBg: picture('lucky'), qrTitle: '', miniUri: card },
};

/**
 * Object keys come back as strings, so '10' has to become 10 before it can serve as a `ShareType`.
 * Integer keys are listed in ascending order, which gives rows 1 to 12 however the samples are
 * arranged.
 */
const types = Object.keys(samples).map(Number) as ShareType[];

export default function ShareSection() {
  const [isTesting, setIsTesting] = useState(false);
  return (
    <>
      <ListItem title="分享测试" onPress={() => setIsTesting(true)} bottom={20} />
      <TestShareSheet visible={isTesting} setModalVisible={setIsTesting} />
      {types.map(shareType => (
        <ListItem
          key={shareType}
          title={titles[shareType]}
          onPress={() => void ShareModal.show({ show: true, shareType, shareParams: samples[shareType] })}
        />
      ))}
      <ListItem title="已下架的商品" onPress={() => void ShareModal.show({ show: true, shareType: 3, shareParams: { good_id: 1 } })} />
    </>
  );
}
