/*
 * Draws one shop's data as a sheet of cards. ShopInfo loads the profile and hands it to Profile,
 * which fills the cards with InfoRow lines. A row with a press handler leads on: texts, picture
 * lists and single images go to the ShopDetail route, the coordinates to ShopMapPreview. The
 * helpers from shopProfile turn raw fields into phones, media lists and identity papers before
 * they are drawn.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ShopHeader } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { type ShopProfile, shopDataService } from '~/services/shopDataService';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { ShopDetailParams } from './ShopDetail';
import { identityOf, mediaOf, phonesOf, picturesOf } from './shopProfile';

/**
 * The parameter's type makes the compiler check what each caller passes beside the title, be it
 * data, url or content.
 */
const openDetail = (params: ShopDetailParams) => navigationService.goToRoute('ShopDetail', params);

/** All that the back-office holds about the shop, to read only. */
export default function ShopInfo() {
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="店铺设置" containerStyle={styles.white} />
      <Loaded load={() => shopDataService.getShopInfo()}>{profile => <Profile profile={profile} />}</Loaded>
    </SafeAreaView>
  );
}

/**
 * Number('') is 0, so without the test an empty rate would read as 0. '5.00' becomes 5, and '0'
 * stays a visible 0.
 */
const percent = (rate: Amount) => (rate === '' ? '' : Number(rate));

/**
 * The handlers close over the profile of the current render, so a press opens the same data that
 * the rows show. image and refound_address are read without a null check and must be there.
 */
function Profile({ profile }: { profile: ShopProfile }) {
  const { name, image, logo, latitude, longitude, refound_address, description, notice, business_license } = profile;
  // A certificate_type of 1 gives two papers, the front and back of the ID card; any other value
  // adds the letter of authorisation as a third. The same object words the rows, so with type 1
  // the name row is titled 法人代表姓名.
  const identity = identityOf(profile);

  // A list of one empty string counts as no pictures and brings the toast. Otherwise the detail
  // gets videos and pictures together: a video text of 'a,b' with one picture makes three entries.
  const openPictures = () => {
    if (image.length === 1 && image[0] === '') Toast.show('还未设置店铺图片！');
    else openDetail({ title: '店铺图片', data: mediaOf(profile) });
  };
  // The coordinates sit in an inner params object because ShopMapPreview reads
  // route.params.params. Number('') gives 0 and a text that isn't numeric gives NaN; || 0 makes
  // both 0.
  const openMap = () =>
    navigationService.goToRoute('ShopMapPreview', {
      params: { latitude: Number(latitude) || 0, longitude: Number(longitude) || 0, shop_name: name },
    });
  // Called while drawing, this returns the handler for a row, so nothing opens before the tap. An
  // empty content ends in a toast that names the title, such as 还未设置用户须知！
  const openText = (title: '店铺简介' | '用户须知', content: string) => () => {
    if (content) openDetail({ title, content });
    else Toast.show(`还未设置${title}！`);
  };
  // A plain function that returns an element, not a component, so it is called in braces. The
  // picture goes in as a child and so replaces InfoRow's text; a tap opens the same url in the
  // detail.
  const pictureRow = (title: '店铺logo' | '营业执照', url: string) => (
    <InfoRow title={title} onPress={() => openDetail({ title, url })}>
      <Image source={url} style={styles.thumbnail} />
    </InfoRow>
  );

  // phonesOf may give no entry, and then its card holds just the average spend; two phones give
  // two rows. filter(Boolean) drops an empty name or phone of the return address before joining,
  // so no lone ， is left over. The papers can use their titles as keys because identityOf gives
  // each a different one.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.notice}>手机端暂只支持查看,如需修改可登录商家后台系统</Text>
      <Text style={styles.heading}>店铺信息</Text>
      <View style={styles.card}>
        <InfoRow title="店铺名称" text={name} />
        <InfoRow title="店铺ID" text={profile.id} />
        <InfoRow title="行业分类" text={profile.parent_category_text} />
        <InfoRow title="行业子分类" text={profile.category_text} />
        <InfoRow title="店铺图片" text="点击查看店铺图片" onPress={openPictures} />
        {pictureRow('店铺logo', logo)}
        <InfoRow title="店铺所在区域" text={`${profile.shop_address}${profile.street_name}`} />
        <InfoRow title="店铺详细地址" text={profile.address} />
        <InfoRow title="店铺地图标点" text="点击查看地图标点" onPress={openMap} />
      </View>
      <View style={styles.card}>
        {phonesOf(profile.contact_mobile).map((phone, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same phone may be listed twice
          <InfoRow key={index} title="联系电话" text={phone} />
        ))}
        <InfoRow title="人均消费(元)" text={profile.average_spend} />
      </View>
      <View style={styles.card}>
        <InfoRow title="店铺推广费比例(%)" text={percent(profile.commission_rate)} />
        <InfoRow title="买单推广费比例(%)" text={Number(profile.bill_rate) || ''} />
      </View>
      <View style={styles.card}>
        <InfoRow title="退货信息">
          <View style={styles.lines}>
            <Text style={styles.small}>{[refound_address.name, refound_address.phone].filter(Boolean).join('，')}</Text>
            <Text style={styles.small}>{refound_address.show_address}</Text>
          </View>
        </InfoRow>
      </View>
      <View style={styles.card}>
        <InfoRow title="店铺简介" text="点击查看店铺简介" onPress={openText('店铺简介', description)} />
        <InfoRow title="用户须知" text="点击查看用户须知" onPress={openText('用户须知', notice)} />
      </View>

      <Text style={styles.heading}>资质信息</Text>
      <View style={styles.card}>
        {pictureRow('营业执照', business_license)}
        <InfoRow
          title="相关行业证书"
          text="点击查看相关证书"
          onPress={() => openDetail({ title: '相关行业证书', data: picturesOf(profile.related_license) })}
        />
        <InfoRow title="证件信息类型" text={identity.kind} />
        <InfoRow title={`${identity.kind}姓名`} text={profile.legal_person} />
        <InfoRow title={identity.numberLabel} text={profile.id_card_num} />
        <View style={styles.papers}>
          {identity.papers.map(([title, url]) => (
            <View key={title} style={styles.paper}>
              <Text style={styles.paperTitle}>{title}</Text>
              <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={() => openDetail({ title, url })}>
                <PaperFrame url={url} />
              </Touchable>
            </View>
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

/**
 * Only the title is required: without onPress the row is plain, and without children it shows the
 * text.
 */
interface InfoRowProps {
  title: string;
  text?: string | number;
  /** Brings the arrow. */
  onPress?: () => void;
  /** In place of the text. */
  children?: ReactNode;
}

/**
 * onPress decides whether the row acts as a button: the role, the enabled state, the hint colour
 * and the arrow all follow from it. The ?? falls back to the text only when children is null or
 * undefined.
 */
const InfoRow = ({ title, text, onPress, children }: InfoRowProps) => (
  <Touchable accessibilityRole={onPress && 'button'} disabled={!onPress} onPress={onPress} containerStyle={styles.row}>
    <Text style={styles.title}>{title}</Text>
    {children ?? <Text style={[styles.text, onPress && styles.hint]}>{text}</Text>}
    {onPress && <ControlIcon name="right" color={colors.content} style={styles.arrow} />}
  </Touchable>
);

/** A document between four corner marks. */
const PaperFrame = ({ url }: { url: string }) => (
  <View style={styles.frame}>
    <Image source={url} style={styles.picture} />
    {corners.map((corner, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the corners never change
      <View key={index} style={[styles.corner, corner]} />
    ))}
  </View>
);

/**
 * Each entry pins a mark to one corner and gives it borders on the two outer sides; styles.corner
 * adds the size and colour. PaperFrame stands above this constant but reads it only while drawing,
 * when the module has already been evaluated.
 */
const corners = [
  { top: 0, left: 0, borderTopWidth: 2, borderLeftWidth: 2 },
  { top: 0, right: 0, borderTopWidth: 2, borderRightWidth: 2 },
  { bottom: 0, left: 0, borderBottomWidth: 2, borderLeftWidth: 2 },
  { bottom: 0, right: 0, borderBottomWidth: 2, borderRightWidth: 2 },
];

/**
 * Three papers of 33.33% add up to 99.99% and so fit on one line. An aspectRatio of 1.5 gives a
 * frame 90 wide a height of 60. marginLeft 'auto' pushes the thumbnail to the right, and minWidth
 * 0 lets a long text shrink and wrap within its row.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  content: { paddingBottom: 30 },
  notice: { paddingVertical: 8, paddingHorizontal: 12, fontSize: 12, color: colors.theme, backgroundColor: '#FDEEEA' },
  heading: { marginTop: 14, marginHorizontal: 12, fontSize: 15, fontWeight: 'bold' },
  card: { marginTop: 10, marginHorizontal: 12, paddingHorizontal: 12, borderRadius: 8, backgroundColor: colors.elbg },
  row: { minHeight: 46, paddingVertical: 8, flexDirection: 'row', alignItems: 'center' },
  title: { marginRight: 14, fontSize: 14 },
  text: { flex: 1, minWidth: 0, fontSize: 14, lineHeight: 20, textAlign: 'right', color: colors.textColor66 },
  hint: { color: colors.content },
  thumbnail: { width: 30, height: 30, marginLeft: 'auto', borderRadius: 4 },
  arrow: { marginLeft: 6 },
  lines: { flex: 1, minWidth: 0 },
  small: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: colors.textColor66 },
  papers: { paddingVertical: 10, flexDirection: 'row', flexWrap: 'wrap', rowGap: 20 },
  paper: { width: '33.33%', paddingHorizontal: 5 },
  paperTitle: { marginBottom: 8, fontSize: 12, textAlign: 'center', color: colors.content },
  frame: { aspectRatio: 1.5, padding: 6, backgroundColor: colors.minebg },
  picture: { width: '100%', height: '100%' },
  corner: { position: 'absolute', width: 10, height: 10, borderColor: colors.theme },
});
