/*
 * Draws the poster of a local-life shop around its mini-program code, with name, address, spend
 * per person and bill offer below, and the app market icon of the running platform in the corner.
 * It is captured at 280 by 384 and reported at that same size, as it passes no `reported` to
 * `Template`.
 */
import { StyleSheet, View } from 'react-native';
import { CapturePicture } from '~/component/CaptureFrame';
import { hostApp } from '~/host/app';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { BillTag, RoundPicture, shownPrice } from './parts';
import { Template, type TemplateProps } from './Template';

/**
 * The empty default lets the icon lookup by platform give undefined instead of throwing when no
 * icons are passed.
 */
export function OtoShopPoster({ shareOptions, app_market_icon = {}, ...rest }: TemplateProps) {
  // The logo lies on the middle of the code, 76 of its 168 wide. Without a logo the round frame is
  // left out too, so the code stays uncovered.
  return (
    <Template {...rest} size={[280, 384]}>
      <CapturePicture source={shareOptions.shareTopBg} style={styles.band} />
      <View style={styles.codeBox}>
        <CapturePicture source={shareOptions.mnqr} style={StyleSheet.absoluteFill} />
        {Boolean(shareOptions.shopLogo) && <RoundPicture source={shareOptions.shopLogo} size={76} />}
      </View>
      <Text numberOfLines={2} style={styles.shopName}>
        {shareOptions.shopName}
      </Text>
      <Text numberOfLines={2} style={styles.address}>
        店铺地址：{shareOptions.shopAddress}
      </Text>
      <View style={styles.bottom}>
        <View>
          <Text numberOfLines={1} style={styles.spend}>
            <Text style={styles.sign}>¥</Text>
            {shownPrice(shareOptions.average_spend) || '0'}/人
          </Text>
          <BillTag options={shareOptions} />
        </View>
        <CapturePicture source={app_market_icon[hostApp.os]} style={styles.icon} />
      </View>
    </Template>
  );
}

/**
 * With two lines of address the parts add up to 361 of the 384 in height, so there is little room
 * for more.
 */
const styles = StyleSheet.create({
  band: { width: 280, height: 34 },
  codeBox: { width: 168, height: 168, marginTop: 16, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  shopName: { height: 34, marginTop: 11, marginHorizontal: 13, fontSize: 12, lineHeight: 17 },
  address: { marginTop: 8, marginHorizontal: 13, fontSize: 11, lineHeight: 15, color: colors.content },
  bottom: {
    height: 50,
    marginTop: 10,
    marginHorizontal: 13,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  spend: { fontSize: 15, color: colors.theme },
  sign: { fontSize: 9, color: colors.theme },
  icon: { width: 50, height: 50, borderRadius: 5 },
});
