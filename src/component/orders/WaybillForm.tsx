/*
 * Lays out the form for a return parcel: a row that leads to the choice of a carrier, a field for
 * the waybill number and a submit button in the header. The form holds neither value. Carrier and
 * number come in as props, and presses and typed text go back out through the callbacks, so the
 * caller must store them for the screen to change.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { CleanInput } from '../forms/CleanInput';
import { Header } from '../views/HeaderBar';
import { SafeAreaView } from '../views/SafeAreaView';
import { OptionRow } from './OptionRow';

interface WaybillFormProps {
  title: string;
  /**
   * Leave it undefined until one is chosen: that is what brings up the hint.
   */
  company?: string;
  /** In place of a company. */
  companyHint: string;
  /**
   * The row only reports the press; choosing a carrier is up to the caller.
   */
  onCompany: () => void;
  number: string;
  onNumber: (number: string) => void;
  /** What may stand of a typed number. */
  clean?: (text: string) => string;
  maxLength?: number;
  /**
   * Called on each press, whatever the fields hold. The form checks nothing itself, so a missing
   * carrier or number has to be caught here.
   */
  onSubmit: () => void;
}

/** The screen that asks which parcel brings the goods back. */
export const WaybillForm = ({ title, company, companyHint, onCompany, number, onNumber, clean, maxLength, onSubmit }: WaybillFormProps) => (
  <SafeAreaView>
    <Header
      title={title}
      containerStyle={styles.header}
      rightComponent={
        <Touchable accessibilityRole="button" onPress={onSubmit} containerStyle={styles.submit}>
          <Text style={styles.submitText}>提交</Text>
        </Touchable>
      }
    />
    <OptionRow title={company ?? companyHint} titleColor={company ? colors.title : colors.content} height={45} itemClick={onCompany} />
    <View style={styles.field}>
      <CleanInput
        value={number}
        clean={clean}
        onChangeText={onNumber}
        maxLength={maxLength}
        placeholder="填写退货物流单号"
        placeholderTextColor={colors.content}
        allowFontScaling={false}
        underlineColorAndroid="transparent"
        style={styles.input}
      />
    </View>
  </SafeAreaView>
);

/**
 * The submit button's margin and padding cancel out, which widens its touch area and leaves the
 * header's layout alone.
 */
const styles = StyleSheet.create({
  ...px2dp({
    field: { height: 90, marginHorizontal: 20, marginTop: 20, paddingHorizontal: 24, borderRadius: 12, backgroundColor: colors.elbg },
    submit: { margin: px2dp._not(-12), padding: px2dp._not(12) },
  }),
  header: { backgroundColor: colors.elbg },
  submitText: { fontSize: 14, color: colors.theme },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 14, color: colors.title },
});
