/*
 * Draws a review form from fixed content, twice over, under a header with a publish button. Stars
 * can be tapped and text typed, but both stay inside their own controls: the page gathers nothing
 * from them, and the button only opens `PayedOrderSuc` with fixed texts. Pulling the page down
 * reloads the user through `useUserRefresh` and not the form.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { useUserRefresh } from '../useUserRefresh';

/**
 * Takes no props, so both forms show the same built-in picture and title. The title fills the
 * width that the picture leaves and is cut after two lines.
 */
const ReviewGoodsHeader = () => (
  <View style={styles.goods}>
    <Image source={Images.d1} style={styles.picture} />
    <Text numberOfLines={2} style={styles.title}>
      这一段是产品描述产品描述产品描述产品描
    </Text>
  </View>
);

/**
 * Each use keeps a score of its own, so the two forms are rated apart. A tap on the third star
 * sets 3, which lights places 1 to 3 and leaves 4 and 5 unlit. Once rated, a form cannot go back
 * to 0, because the places start at 1.
 */
function ReviewStars() {
  const [score, setScore] = useState(0);
  return (
    <View style={styles.stars}>
      <Text style={styles.label}>评价星级</Text>
      {[1, 2, 3, 4, 5].map(place => (
        <Touchable key={place} accessibilityRole="button" accessibilityLabel={`${place}星`} onPress={() => setScore(place)}>
          <Image source={place <= score ? Images.seleStar : Images.noSeleStar} style={styles.star} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The text field is uncontrolled: without `value` or `onChangeText`, what is typed, up to 150
 * characters, lives in the native field and is gone when the screen closes.
 */
const ReviewInput = () => (
  <Card>
    <ReviewGoodsHeader />
    <ReviewStars />
    <TextInput
      multiline
      numberOfLines={3}
      maxLength={150}
      placeholder="请输入具体评价…"
      placeholderTextColor={colors.content}
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      style={styles.input}
    />
    <ImagePickerGrid showNumType={1} style={styles.pictures} />
  </Card>
);

/** The look of a review form, for links of the server. It sends nothing. */
export default function SampleReview() {
  // Route parameters for the success screen, the same however the forms were filled in.
  const texts = { title: '评价成功', des: '评价成功', btndes: '我知道了' };
  return (
    <SafeAreaView>
      <Header
        title="发表评价"
        containerStyle={styles.header}
        rightComponent={
          <Touchable
            accessibilityRole="button"
            onPress={() => navigationService.goToRoute('PayedOrderSuc', texts)}
            containerStyle={styles.publish}
          >
            <Text style={styles.publishText}>发布</Text>
          </Touchable>
        }
      />
      <RefreshScrollView {...useUserRefresh()} keyboardShouldPersistTaps="handled">
        <ReviewInput />
        <ReviewInput />
      </RefreshScrollView>
    </SafeAreaView>
  );
}

/**
 * In `publish` the negative margin offsets the padding, which widens the area to tap without
 * moving the word in the header.
 */
const styles = StyleSheet.create({
  ...px2dp({
    goods: { flexDirection: 'row', alignItems: 'center' },
    picture: { width: 90, height: 90 },
    title: { flex: 1, marginLeft: 20, fontSize: 13, lineHeight: 18 },
    stars: { marginTop: 24, flexDirection: 'row', alignItems: 'center' },
    label: { marginRight: 20, fontSize: 14, fontWeight: 'bold' },
    star: { width: 36, height: 36, marginRight: 12 },
    input: { height: 140, marginTop: 20, padding: 0, fontSize: 13, lineHeight: 20, color: colors.title, textAlignVertical: 'top' },
    pictures: { paddingHorizontal: 0, paddingBottom: 0 },
    publish: { margin: px2dp._not(-15), padding: px2dp._not(15) },
  }),
  header: { backgroundColor: colors.elbg },
  publishText: { fontSize: 14, color: colors.theme },
});
