/** The fields that all review forms have. */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { StarRating } from '~/component/orders/StarRating';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * A missing or empty title is left out together with its margin, and the children move up to the
 * card's padding.
 */
export const FormCard = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    {children}
  </View>
);

interface ScoreFieldProps {
  label?: string;
  score: number;
  /**
   * The field keeps no score of its own. The owner has to pass the new one back in as score; the
   * changed key then mounts a new StarRating that starts from it.
   */
  onChange: (score: number) => void;
  starSize?: number;
}

/** Keyed by the score: another field may change the same one. */
export const ScoreField = ({ label = '评价星级', score, onChange, starSize = 18 }: ScoreFieldProps) => (
  <View style={styles.row}>
    <Text>{label}</Text>
    <StarRating key={score} rating={score} disabled={false} starSize={starSize} onStarChange={onChange} style={styles.stars} />
  </View>
);

/**
 * Input stops at 150 characters. The minimum that the placeholder names isn't enforced here, so a
 * form checks the length itself before it publishes, as StoreEvalate does.
 */
export const ReviewText = ({ text, onChange }: { text: string; onChange: (text: string) => void }) => (
  <TextInput
    multiline
    numberOfLines={4}
    maxLength={150}
    value={text}
    onChangeText={onChange}
    placeholder="请输入具体评价，不少于5个字…"
    placeholderTextColor={colors.content}
    allowFontScaling={false}
    underlineColorAndroid="transparent"
    style={styles.input}
  />
);

/**
 * onToggle gets no value, so the owner flips its own flag. isOn drives both the picture of the box
 * and the checked state told to screen readers.
 */
export const AnonymousField = ({ isOn, onToggle }: { isOn: boolean; onToggle: () => void }) => (
  <Touchable accessibilityRole="checkbox" aria-checked={isOn} onPress={onToggle} containerStyle={styles.anonymous}>
    <Image source={isOn ? Images.check : Images.uncheck} style={styles.box} />
    <Text>匿名</Text>
  </Touchable>
);

/**
 * The input's height follows from its text: four lines of 18 make 72, and a padding of 10 above
 * and below makes 92. A new line height or padding needs a new height for four lines to fit.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  title: { marginBottom: 12, fontSize: 15, fontWeight: 'bold' },
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center' },
  stars: { marginLeft: 16, gap: 12 },
  input: {
    height: 92,
    marginTop: 8,
    padding: 10,
    borderRadius: 6,
    fontSize: 13,
    lineHeight: 18,
    textAlignVertical: 'top',
    color: colors.title,
    backgroundColor: colors.minebg,
  },
  anonymous: { alignSelf: 'flex-start', marginTop: 8, paddingVertical: 8, paddingRight: 20, flexDirection: 'row', alignItems: 'center' },
  box: { width: 16, height: 16, marginRight: 6 },
});
