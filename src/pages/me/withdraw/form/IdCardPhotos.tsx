/*
 * Draws the two photo slots of an ID card and the row of samples that explains how a photo should
 * look. Nothing here keeps state: the addresses come in through `photos`, and a press only reports
 * the side of its slot, so taking, uploading and storing are left to the caller. An empty address
 * means that the side has no photo yet, and its slot then shows the drawn sample of that side.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image, ImageBackground } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { IdPhotos, IdSide } from './useIdPhotos';
import { withdrawFormStyles as styles } from './withdrawFormStyles';

interface IdCardSlotProps {
  type: IdSide;
  /** The address of the uploaded photo. */
  img: string;
  /**
   * Gets the slot's own side, so one handler can serve both slots.
   */
  onPress: (type: IdSide) => void;
}

/** Shows and takes the photo of one side of an ID card. */
export function IdCardSlot({ type, img, onPress }: IdCardSlotProps) {
  // Whatever isn't the front is drawn as the back, so a third key in `IdPhotos` would get the
  // back's caption and sample.
  const isFront = type === 'identity_front';
  const caption = isFront ? '身份证人像面' : '身份证反面';
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={caption} onPress={() => onPress(type)}>
      <ImageBackground source={Images.idCard_bj} style={styles.idCard} containerStyle={own.frame}>
        {img ? (
          // Nobody's papers stay on the phone.
          <Image source={img} cachePolicy="memory" resizeMode="cover" style={own.photo} />
        ) : (
          <Image source={isFront ? Images.sfz_front : Images.sfz_back} style={own.photo} />
        )}
      </ImageBackground>
      <Text style={styles.sampleText}> {caption}</Text>
    </Touchable>
  );
}

/**
 * The keys of `IdPhotos` double as the sides, so a press names the very field that its photo will
 * fill.
 */
export const IdCardSlots = ({ photos, onPress }: { photos: IdPhotos; onPress: (type: IdSide) => void }) => (
  <View style={styles.slots}>
    <IdCardSlot type="identity_front" img={photos.identity_front} onPress={onPress} />
    <IdCardSlot type="identity_background" img={photos.identity_background} onPress={onPress} />
  </View>
);

/** A sample of how a photo should look, or shouldn't. */
const SFZDemo = ({ bg, icon, title }: { bg: PictureSource; icon: PictureSource; title: string }) => (
  <View>
    <View style={own.centre}>
      <Image source={bg} style={styles.sample} />
      <Image source={icon} style={styles.sampleMark} />
    </View>
    <Text style={styles.sampleText}>{title}</Text>
  </View>
);

/** What photos of ID cards must look like; `children` stand above the samples. */
export const PhotoRequirements = ({ children }: { children?: ReactNode }) => (
  <>
    <View style={styles.divider}>
      <View style={styles.dividerLine} />
      <Text style={styles.dividerText}>照片上传要求</Text>
      <View style={styles.dividerLine} />
    </View>
    {children}
    <View style={styles.samples}>
      <SFZDemo bg={Images.sfz_bg_1} icon={Images.sfz_ok} title="标准" />
      <SFZDemo bg={Images.sfz_bg_2} icon={Images.sfz_error} title="边缘缺失" />
      <SFZDemo bg={Images.sfz_bg_3} icon={Images.sfz_error} title="照片模糊" />
      <SFZDemo bg={Images.sfz_bg_4} icon={Images.sfz_error} title="闪光强烈" />
    </View>
  </>
);

/**
 * At the design size of 157 × 100 the photo's 98% comes to about 154 × 98; `frame` centres it,
 * which leaves an even rim of the background.
 */
const own = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  photo: { width: '98%', height: '98%' },
  centre: { alignItems: 'center' },
});
