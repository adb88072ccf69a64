/*
 * Lays out form pages as a fixed header, a scrolling middle and an optional foot. `FormPage` takes
 * its cards as children, while `WaitingFormPage` keeps the same header over a loading view, so the
 * title stays in place when a screen swaps one for the other.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { BottomBar } from '../buttons/BottomBar';
import { FormScroll } from '../views/FormScroll';
import { ShopHeader } from '../views/HeaderBar';
import { SafeAreaView } from '../views/SafeAreaView';

interface FormPageProps {
  title: string;
  rightComponent?: ReactNode;
  /**
   * Handed to the header as it is; the waiting page passes none.
   */
  onBack?: () => void;
  /** At the foot, in reach above the keyboard. */
  button?: { text: string; onPress: () => void };
  /**
   * Drawn below `button`, outside the scrolling part, so both can stand at once and neither
   * scrolls away.
   */
  foot?: ReactNode;
  children?: ReactNode;
}

/** A merchant's page: cards on grey ground. */
export const FormPage = ({ title, rightComponent, onBack, button, foot, children }: FormPageProps) => (
  <SafeAreaView>
    <ShopHeader title={title} rightComponent={rightComponent} onBack={onBack} containerStyle={styles.white} />
    <FormScroll style={styles.ground}>
      <View style={styles.content}>{children}</View>
    </FormScroll>
    {button && <BottomBar {...button} />}
    {foot}
  </SafeAreaView>
);

/** The page before the record that it shows is here. */
export const WaitingFormPage = ({ title }: Pick<FormPageProps, 'title'>) => (
  <SafeAreaView>
    <ShopHeader title={title} containerStyle={styles.white} />
    <LoadingView.Default />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  ground: { backgroundColor: colors.minebg },
  content: { paddingBottom: 24 },
});
