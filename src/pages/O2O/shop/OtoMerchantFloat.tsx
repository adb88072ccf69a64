/*
 * Draws a floating icon at the right of a page; a press asks the server whether the user has a
 * shop and passes the answer to openMerchantCentre. Position and opacity come from the owner.
 */
import { Animated, StyleSheet } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { Image } from '~/component/image/Image';
import { otoEnterApi } from '~/services/enterApi';
import { px2dp } from '~/theme/px2dp';
import { openMerchantCentre } from '../openMerchantCentre';
import { storedPicture } from '../storedPictures';

interface MerchantFloatProps {
  /** From the right edge. */
  rightValue?: Animated.Value | number;
  /**
   * An Animated.Value lets the owner fade the icon without rendering it again; a plain number
   * fixes it.
   */
  floatIconOpacity?: Animated.Value | number;
}

/**
 * The answer is reduced to true or false before it is passed on. A failed request ends in the
 * catch, so the press handler never rejects and the page stays where it is.
 */
async function open() {
  try {
    openMerchantCentre(Boolean(await otoEnterApi.isOtoShop()));
  } catch {
    // Nothing happens.
  }
}

/** Floats over a page and leads to the back-office of the user's own shop. */
export const OtoMerchantFloat = ({ rightValue = 10, floatIconOpacity = 1 }: MerchantFloatProps) => (
  <Animated.View style={[styles.float, { right: rightValue, opacity: floatIconOpacity }]}>
    <SingleTouchable onPress={open} accessibilityLabel="商家中心">
      <Image source={storedPicture('merchant_float')} style={styles.icon} />
    </SingleTouchable>
  </Animated.View>
);

const styles = StyleSheet.create({
  float: { position: 'absolute', top: px2dp._px2dp(480, 375) },
  icon: { width: 54, height: 54 },
});
