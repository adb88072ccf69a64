/*
 * Shows the shared interface components in titled sections, each with a few variants such as
 * disabled, empty or overlong content. BaseKitGallery puts the sections in order, and Part gives
 * each sample its heading and side margin. Most handlers only show a toast, so samples stay
 * independent; the interactive ones keep their state in the nearest section component. Sample
 * goods, pictures and slides are built once when the module loads and are shared by the sections
 * that need them.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel, type BannerItem } from '~/component/BannerCarousel';
import { PlatformWebView } from '~/component/browser/PlatformWebView';
import { BounceButton, BounceButton_s } from '~/component/buttons/BounceButton';
import { BorderButton, Button } from '~/component/buttons/Button';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { Indebox } from '~/component/buttons/Indebox';
import { CountBtn } from '~/component/buttons/smsCountdown';
import { GaodeMap } from '~/component/GaodeMap';
import { BigCouponTicket, CouponTicket } from '~/component/goods/CouponTickets';
import { FlashGoods } from '~/component/goods/FlashGoods';
import { GoodsPrice } from '~/component/goods/GoodsPrice';
import { GoodsTitle } from '~/component/goods/GoodsTitle';
import { Image, ImageBackground, NetImage } from '~/component/image/Image';
import { RedLope } from '~/component/RedLope';
import { ListItem } from '~/component/rows/ListItem';
import { Row } from '~/component/rows/Row';
import { SeparatorLine, Splitline } from '~/component/rows/SeparatorLine';
import { SlidingRow } from '~/component/rows/SlidingRow';
import { TriggerComponent, type TriggerHandle } from '~/component/rows/TriggerComponent';
import { OverlayView } from '~/component/spec/OverlayView';
import { ProgressView } from '~/component/spec/ProgressView';
import type { GoodsSpecItem } from '~/component/spec/specChoice';
import { TopTipView } from '~/component/spec/TopTipView';
import { Badge } from '~/component/tabs/Badge';
import { ScrollTabBar } from '~/component/tabs/ScrollTabBar';
import { EmptyView } from '~/component/views/EmptyView';
import { Header, SimpleHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { RadiusView } from '~/component/views/RadiusView';
import { SlideDownPanel } from '~/component/views/SlideDownPanel';
import { WaterMark } from '~/component/WaterMark';
import { settings } from '~/config/settings';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { pause } from '~/utils/pause';

/**
 * Returns a handler instead of showing the toast at once, so it can be written directly in a prop.
 * Arguments passed by the component, such as a press event, are ignored.
 */
const show = (text: string) => () => Toast.show(text);

/**
 * Builds one goods variant. With a colour, spec_info has two entries, colour first and size
 * second; without one the colour entry is left out entirely, so spec('0', '20 码加宽', 0) has a size
 * entry only. The price is the same for each variant, which leaves stock as the figure that
 * differs.
 */
const spec = (id: string, size: string, stock: number, colour?: string) => ({
  id,
  stock,
  sales_price: '129.00',
  spec_info: [...(colour ? [{ spec_text: '颜色', spec_value: colour }] : []), { spec_text: '尺码', spec_value: size }],
});
/**
 * Three stock situations: a colour with no size left, a colour where S is sold out but M and L
 * remain, and a colour with a single size. Ids run on across the groups, so no two variants share
 * one. The colour given to each child repeats the name of its group and has to be changed with it.
 */
const clothes: GoodsSpecItem[] = [
  { name: '雾霾蓝', children: [spec('1', 'S', 0, '雾霾蓝'), spec('2', 'M', 0, '雾霾蓝')] },
  { name: '奶油白', children: [spec('3', 'S', 0, '奶油白'), spec('4', 'M', 8, '奶油白'), spec('5', 'L', 20, '奶油白')] },
  { name: '经典黑', children: [spec('6', 'M', 5, '经典黑')] },
];
/**
 * The address is put together when the module loads, so a later change of settings.storageUrl
 * would not reach it.
 */
const goodsPicture = `${settings.storageUrl}/goods/shirt-1.svg`;
/**
 * The middle slide has neither picture nor height, which shows how the carousel treats an
 * incomplete item between two complete ones.
 */
const slides: BannerItem[] = [
  { img: `${settings.storageUrl}/banner/1.svg`, height: 300 },
  {},
  { img: `${settings.storageUrl}/banner/2.svg`, height: 300 },
];

/**
 * With flush the child spans the full width, as bars and list rows need; otherwise it gets a
 * margin of 12 on both sides. When flush is true the style is the value false, which React Native
 * ignores.
 */
function Part({ title, children, flush = false }: { title: string; children: ReactNode; flush?: boolean }) {
  return (
    <View style={styles.part}>
      <Text style={styles.title}>{title}</Text>
      <View style={!flush && styles.inset}>{children}</View>
    </View>
  );
}

/**
 * Several sections are const arrow functions declared further down. That works because they are
 * looked up when this component renders, after the whole module has been evaluated; using them in
 * a module-level expression up here would throw. The fragment adds no container, so layout and
 * scrolling are up to the parent.
 */
export default function BaseKitGallery() {
  return (
    <>
      <Frames />
      <Buttons />
      <Pictures />
      <Rows />
      <Goods />
      <Specs />
      <Wide />
    </>
  );
}

/**
 * The empty and error views sit in boxes 420 high, which gives them a bounded area inside the long
 * page. The refresh handler returns the result of pause(800) and loads nothing, so the error
 * sample can be retried again and again.
 */
const Frames = () => (
  <>
    <Part title="标题栏" flush>
      <Header title="默认标题" />
      <View style={styles.gap} />
      <Header title="很长的标题会在末尾省略不会挤压两边" leftText="返回" rightComponent={<Text>管理</Text>} containerStyle={styles.white} />
      <View style={styles.gap} />
      <SimpleHeader title="简洁标题栏" containerStyle={styles.white} rightComponent={<Text>完成</Text>} />
    </Part>
    <Part title="圆角面板" flush>
      <View style={styles.panel}>
        <RadiusView radiusColor={colors.theme} contentStyle={styles.panelContent}>
          <Text>圆角外露出上方的颜色</Text>
        </RadiusView>
      </View>
    </Part>
    <Part title="空页面" flush>
      <View style={styles.tall}>
        <EmptyView />
      </View>
    </Part>
    <Part title="网络错误" flush>
      <View style={styles.tall}>
        <NetError doRefresh={() => pause(800)} />
      </View>
    </Part>
  </>
);

/**
 * Places enabled and disabled variants side by side. The toast texts name the repeat-press
 * behaviour to expect from each kind of button, so pressing quickly shows the difference. Only the
 * quantity field has state here.
 */
function Buttons() {
  // The empty string stands for a cleared field. Without it, deleting the last digit would store
  // Number(''), which is 0, and the field could not be left blank while typing. Non-digits are
  // stripped first, so 1a2 becomes 12 and abc becomes empty. The step buttons convert with Number,
  // so adding one to an empty field gives 1.
  const [count, setCount] = useState<number | ''>(1);
  return (
    <>
      <Part title="按钮">
        <Button text="主要按钮" onPress={show('已点击')} />
        <View style={styles.gap} />
        <Button text="不可用" disabled />
        <View style={styles.gap} />
        <Button text="带阴影" shadowConfig={{ color: 'rgba(255,224,0,0.5)', y: 4, blur: 10 }} onPress={show('已点击')} />
        <View style={styles.gap} />
        <Row>
          <BorderButton text="描边按钮" onPress={show('已点击')} style={styles.half} />
          <BorderButton text="不可用" disabled style={styles.half} />
        </Row>
      </Part>
      <Part title="防重复点击">
        <Row style={styles.spread}>
          <BounceButton title="间隔一秒" fontSize={14} style={styles.small} onPress={show('一秒内只响应一次')} />
          <BounceButton title="不可用" fontSize={14} style={styles.small} disabled />
          <BounceButton_s topcom={<Text style={styles.link}>任意内容</Text>} onPress={show('一秒半内只响应一次')} />
          <SingleTouchable onPress={show('停手一秒后响应')}>
            <Text style={styles.link}>延迟响应</Text>
          </SingleTouchable>
        </Row>
      </Part>
      <Part title="验证码与数量">
        <Row style={styles.spread}>
          <CountBtn num={11} fontSize={12} disabledbgColor={colors.content} style={styles.code} getCode={show('验证码已发送')} />
          <Indebox
            number={count}
            deMent={() => setCount(now => Number(now) - 1)}
            addMent={() => setCount(now => Number(now) + 1)}
            onChangeNumber={text => setCount(text.replace(/\D/g, '') ? Number(text.replace(/\D/g, '')) : '')}
            onBlur={() => setCount(1)}
          />
        </Row>
      </Part>
    </>
  );
}

/**
 * The carousel gets a box of height 150 although two slides carry a height of 300. The second
 * Image has no source on purpose of the sample: it shows the component without a picture next to
 * one that has one.
 */
const Pictures = () => (
  <>
    <Part title="轮播图" flush>
      <View style={styles.banner}>
        <BannerCarousel data={slides} renderItem={BannerCarousel.renderMainItem} />
      </View>
    </Part>
    <Part title="图片">
      <Row style={styles.spread}>
        <Image source={Images.ic_launcher} style={styles.picture} />
        <Image style={styles.picture} />
        <NetImage source={Images.new_share_btn} width={103} />
        <ImageBackground source={Images.coupon} style={styles.picture} containerStyle={styles.centred}>
          <Text>上层</Text>
        </ImageBackground>
      </Row>
    </Part>
  </>
);

/**
 * Combines plain rows with two samples that need their own state, SlidingRows and Filter. Those
 * are separate components, so deleting a row or opening the panel does not render this whole
 * section again.
 */
function Rows() {
  // The switch is controlled from here: its handler ignores what the row reports and inverts the
  // present value, and the row then receives the result through Switchvalue.
  const [on, setOn] = useState(true);
  // Visibility is kept inside TriggerComponent and toggled through this handle, so a press causes
  // no state change here. The handle is null until the component has mounted, hence the optional
  // call.
  const trigger = useRef<TriggerHandle>(null);
  return (
    <>
      <Part title="设置行" flush>
        <ListItem title="只有标题" />
        <ListItem title="可以点击" tip="已绑定" onPress={show('已点击')} />
        <ListItem title="消息通知" onSwitchChange={() => setOn(!on)} Switchvalue={on} top={20} />
      </Part>
      <Part title="分隔线" flush>
        <SeparatorLine text="正在加载中" needIndicator />
        <SeparatorLine text="没有更多了" />
        <Splitline text="为你推荐" textStyle={styles.dark} />
      </Part>
      <Part title="显示与隐藏">
        <Touchable onPress={() => trigger.current?.trigger()}>
          <Text style={styles.link}>切换</Text>
        </Touchable>
        <TriggerComponent ref={trigger} isShow>
          <Text>现在可以看到这行文字</Text>
        </TriggerComponent>
      </Part>
      <SlidingRows />
      <Filter />
      <Part title="滚动标签" flush>
        <Row style={styles.tabs}>
          <ScrollTabBar stopPosition="center" />
        </Row>
      </Part>
      <Part title="徽标">
        <Row style={styles.spread}>
          <Badge />
          <Badge.Text text="赚" money={12.5} textColor={colors.theme} />
          <Badge.Text text="省" money={20} textColor={colors.brown} backgroundColor={colors.brown} />
        </Row>
      </Part>
    </>
  );
}

/**
 * The list is held here and each row removes itself through the callback, which renders the
 * remaining rows. Once all three are gone, only the heading is left until the section mounts
 * again.
 */
function SlidingRows() {
  // A name is at once the React key, the title and the value to filter by, so names must be
  // unique; two equal ones would vanish together. The removal uses the updater form, so two quick
  // deletions both take effect instead of the second restoring the first.
  const [names, setNames] = useState(['纯棉短袖', '牛奶整箱', '无线耳机']);
  return (
    <Part title="侧滑删除" flush>
      {names.map(name => (
        <SlidingRow
          key={name}
          button={<Text style={styles.light}>删除</Text>}
          onPress={() => setNames(present => present.filter(other => other !== name))}
        >
          <ListItem title={name} tip="向左滑动" onPress={show(name)} />
        </SlidingRow>
      ))}
    </Part>
  );
}

/**
 * Titles double as React keys in the panel and must differ. The first one is the initial choice.
 */
const orders = ['综合排序', '离我最近', '人均最高', '人均最低'];

/**
 * The row shows the current order and toggles the panel. The panel is mounted only while open, so
 * whatever state it keeps itself begins anew at each opening.
 */
function Filter() {
  const [isOpen, setIsOpen] = useState(false);
  // Stores the chosen title itself, not an index, because the row displays it unchanged.
  const [order, setOrder] = useState(orders[0]);
  const close = () => setIsOpen(false);
  // Both updates happen in one press handler, so React applies them together: the new title
  // appears in the same render that removes the panel.
  const choose = (title: string) => {
    setOrder(title);
    close();
  };
  return (
    <Part title="下拉面板" flush>
      <View style={styles.tall}>
        <ListItem title={order} onPress={() => setIsOpen(!isOpen)} />
        {isOpen && (
          <SlideDownPanel top={px2dp._px2dp(90)} onBack={close} onBackdrop={close}>
            {orders.map(title => (
              <ListItem key={title} title={title} onPress={() => choose(title)} />
            ))}
          </SlideDownPanel>
        )}
      </View>
    </Part>
  );
}

/**
 * The three flash-sale items go from nearly complete data to no props at all, which exercises the
 * defaults of the component. The shareMoney of the second is the string '0', which is truthy in
 * JavaScript, unlike the number 0. The large coupon appears with and without has_coupon.
 */
const Goods = () => (
  <>
    <Part title="限时抢购商品" flush>
      <FlashGoods img={goodsPicture} status={1} shortTitle="夏季纯棉短袖宽松圆领上衣男女同款" item_type="TB" />
      <FlashGoods isDown={1} shareMoney="0" item_type="JD" />
      <FlashGoods />
    </Part>
    <Part title="商品标题与价格">
      <GoodsTitle title="夏季纯棉短袖宽松圆领上衣男女同款多色可选大码情侣装" />
      <GoodsPrice origPrice={199} finalPrice={129} boughtNum={3568} />
    </Part>
    <Part title="优惠券">
      <Row style={styles.spread}>
        <CouponTicket num={20} />
        <CouponTicket num={20} isBold={false} />
        <CouponTicket num={100} big />
      </Row>
      <View style={styles.gap} />
      <BigCouponTicket has_coupon onPress={show('领券')} />
      <View style={styles.gap} />
      <BigCouponTicket onPress={show('购买')} />
    </Part>
  </>
);

/**
 * Sixty sizes labelled 20 to 79, enough to make the choice overflow a sheet. They are flat,
 * without children or colour, unlike the grouped clothes. Stock is the index modulo 7, so indexes
 * 0, 7, 14 and so on up to 56 are sold out, nine in all.
 */
const manySizes: GoodsSpecItem[] = Array.from({ length: 60 }, (_, index) => spec(`${index}`, `${index + 20} 码加宽`, index % 7));

/**
 * Shows the specification panel inside a bottom sheet, where the long list has to share the height
 * of the screen. Confirming only reports the count here; hiding the sheet is left to closeModal
 * and the back handler.
 */
function SpecSheet() {
  const [visible, setVisible] = useState(false);
  // Shared by the layer's back action and the panel's own closing, so both end in the same state.
  const close = () => setVisible(false);
  return (
    <Part title="弹层中的规格选择">
      <Button text="选择规格" onPress={() => setVisible(true)} />
      <ModalLayer visible={visible} align="bottom" onBack={close}>
        <OverlayView
          specData={manySizes}
          mainImg={goodsPicture}
          confirm={(_, count) => Toast.show(`已选 ${count} 件`)}
          closeModal={close}
        />
      </ModalLayer>
    </Part>
  );
}

/**
 * Covers grouped specifications, the sheet with many sizes, and goods without specifications. In
 * the last case specData is null and picture, price and stock come from carItem instead. The
 * panels placed directly in the page get an empty closeModal, since there is no layer to hide.
 */
const Specs = () => (
  <>
    <Part title="规格选择" flush>
      <OverlayView specData={clothes} mainImg={goodsPicture} confirm={(_, count) => Toast.show(`已选 ${count} 件`)} closeModal={() => {}} />
    </Part>
    <SpecSheet />
    <Part title="无规格商品" flush>
      <OverlayView
        specData={null}
        carItem={{ goods_image: goodsPicture, goods_price: '39.90', stock: 6 }}
        confirm={show('已确认')}
        closeModal={() => {}}
      />
    </Part>
    <Part title="进度条与提示">
      <Row style={styles.spread}>
        <ProgressView percent={0.5} />
        <ProgressView percent={0.3} width={120} height={6} hideBorder />
      </Row>
      <View style={styles.gap} />
      <TopTipView text="拼团未成功时，款项会原路退回" />
    </Part>
  </>
);

/**
 * Holds the samples that go beyond plain views: a map, a web page, an overlay and an edited
 * picture. The web view loads inline HTML, so this sample requests no page, and its box of height
 * 80 bounds it.
 */
function Wide() {
  // Undefined until WaterMark.show passes a result to the setter, so at first the Image below is
  // drawn without a source. A later result replaces the earlier one.
  const [stamped, setStamped] = useState<string>();
  const openEnvelope = () => {
    // Refers to envelope, which is declared on the next line. This is valid because close runs
    // only after mount has returned; calling it while mount is still running would throw a
    // ReferenceError.
    const close = () => envelope.destroy();
    // The button of the envelope, its close control and the back action all get the same function,
    // so whichever comes first destroys this one overlay.
    const envelope = overlay.mount(<RedLope money={8.8} todo={close} close={close} />, 'sheet', { onBack: close });
  };
  return (
    <>
      <Part title="地图选点" flush>
        <GaodeMap dealPages={() => {}} />
      </Part>
      <Part title="网页" flush>
        <View style={styles.page}>
          <PlatformWebView source={{ html: '<p style="font-size:14px;padding:12px">网页内容</p>' }} />
        </View>
      </Part>
      <Part title="水印与红包">
        <Row style={styles.spread}>
          <BounceButton title="打开红包" fontSize={14} style={styles.small} onPress={openEnvelope} />
          <BounceButton title="加水印" fontSize={14} style={styles.small} onPress={() => WaterMark.show(samplePhoto, setStamped)} />
          <Image source={stamped} style={styles.picture} />
        </Row>
      </Part>
    </>
  );
}

/** Three by four blocks of colour. */
const samplePhoto =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAMAAAAECAIAAADETxJQAAAAF0lEQVR42mP48OgaBDFce/EBghiwiAEAf+IgBRHGdDEAAAAASUVORK5CYII=';

/**
 * Each radius is half the height, 17 for 34 and 16 for 32, which gives fully rounded ends; change
 * the two together. The line height of link equals the height of small, so text links line up with
 * the buttons in the same row.
 */
const styles = StyleSheet.create({
  part: { marginTop: 16 },
  title: { marginHorizontal: 12, marginBottom: 8, fontSize: 13, color: colors.content },
  inset: { marginHorizontal: 12 },
  white: { backgroundColor: colors.elbg },
  gap: { height: 10 },
  spread: { justifyContent: 'space-between' },
  panel: { height: 80 },
  panelContent: { padding: 20 },
  tall: { height: 420, backgroundColor: colors.elbg },
  half: { flex: 1, marginHorizontal: 4 },
  small: { height: 34, paddingHorizontal: 12, borderRadius: 17, backgroundColor: colors.theme },
  code: { width: 96, height: 32, borderRadius: 16, backgroundColor: colors.theme },
  link: { lineHeight: 34, color: colors.theme },
  banner: { height: 150 },
  picture: { width: 64, height: 64 },
  centred: { justifyContent: 'center', alignItems: 'center' },
  light: { color: colors.elbg },
  dark: { color: colors.title },
  tabs: { backgroundColor: colors.theme },
  page: { height: 80, backgroundColor: colors.elbg },
});
