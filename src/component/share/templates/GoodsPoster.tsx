/*
 * Draws the poster of a single item: a band, the goods picture, and below it the prices, title and
 * shop beside the printed code. The data arrive ready-made in `shareOptions`; the remaining props
 * go on to `Template`, which captures the drawing and reports it through `urlCallBack`.
 */
import { StyleSheet, View } from 'react-native';
import { CapturePicture } from '~/component/CaptureFrame';
import { Text } from '~/theme/Text';
import { CodeColumn, Divider, ListPrice, Price, RoundPicture, shownPrice } from './parts';
import { Template, type TemplateProps } from './Template';

export function GoodsPoster({ shareOptions, ...rest }: TemplateProps) {
  // A missing or zero price is printed as 0, while a missing list price leaves no line at all. The
  // reported 280 by 440 keeps nearly the proportions of the drawn size.
  return (
    <Template {...rest} size={[375, 590]} reported={[280, 440]} quality={0.5}>
      <CapturePicture source={shareOptions.shareTopBg} style={styles.band} />
      <CapturePicture source={shareOptions.goodsPic} style={styles.goods} />
      <View style={styles.bottom}>
        <View style={styles.about}>
          <View>
            <Text numberOfLines={1} style={styles.price}>
              <Price text={shownPrice(shareOptions.price) || '0'} size={30} room={203} />
            </Text>
            <ListPrice text={shownPrice(shareOptions.originalPrice)} style={styles.listPrice} />
          </View>
          <Text numberOfLines={2} style={styles.title}>
            {shareOptions.goodTitle}
          </Text>
          <View style={styles.shop}>
            <RoundPicture source={shareOptions.shopLogo} size={30} />
            <Text numberOfLines={1} style={styles.shopName}>
              {shareOptions.shopName}
            </Text>
          </View>
        </View>
        <Divider style={styles.divider} />
        <CodeColumn options={shareOptions} />
      </View>
    </Template>
  );
}

/**
 * The heights fill the poster exactly: 46 + 375 + 169 = 590, so a change to one needs a change to
 * another or to `size`. In the bottom row, 14 + 203 + 2 leave 156 of the 375 for the code column,
 * which shrinks from its 168 to fit.
 */
const styles = StyleSheet.create({
  band: { width: 375, height: 46 },
  goods: { width: 375, height: 375 },
  bottom: { height: 169, flexDirection: 'row' },
  about: { width: 203, marginLeft: 14, marginVertical: 15, justifyContent: 'space-between' },
  price: { lineHeight: 42 },
  listPrice: { marginTop: 6, fontSize: 13, lineHeight: 17 },
  title: { width: 170, height: 40, fontSize: 14, lineHeight: 20 },
  shop: { flexDirection: 'row', alignItems: 'center' },
  shopName: { width: 130, marginLeft: 12, fontSize: 14 },
  divider: { height: 141, marginTop: 13 },
});
