/*
 * Supplies the shared layout of the merchant's task pages. `DemandPage` stacks a header, a
 * scrolling area for its children and whatever stands at the foot; `Section` and `NoteBox` are
 * meant to fill that area. None of them holds state: what they show comes in through props, so the
 * page that uses them keeps the data.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { FormScroll } from '~/component/views/FormScroll';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

interface DemandPageProps {
  title: string;
  onBack?: () => void;
  /** At the foot, in reach above the keyboard. */
  button?: { text: string; onPress: () => void };
  /**
   * Drawn outside the scrolling area, below `button` if both are given, so it stays in place while
   * the children scroll.
   */
  foot?: ReactNode;
  children?: ReactNode;
}

/** A page of a merchant's task: cards on grey ground. */
export const DemandPage = ({ title, onBack, button, foot, children }: DemandPageProps) => (
  <SafeAreaView>
    <ShopHeader title={title} onBack={onBack} containerStyle={styles.white} />
    <FormScroll style={styles.ground}>
      <View style={styles.content}>{children}</View>
    </FormScroll>
    {button && <BottomBar {...button} />}
    {foot}
  </SafeAreaView>
);

/** A heading over the card with what belongs to it. */
export const Section = ({
  title = '',
  note,
  isRequired,
  side,
  style,
  children,
}: {
  /** Without one the card stands alone. */
  title?: string;
  /**
   * Runs on in the same text as the title and wraps with it. It needs a title, as the whole
   * heading is left out without one.
   */
  note?: string;
  /**
   * Puts a star before the title and does no more; checking the input is up to the page.
   */
  isRequired?: boolean;
  /** At the right end of the heading. */
  side?: ReactNode;
  /**
   * Laid over the card's own style, so it can replace the padding or the background.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}) => (
  <View style={styles.section}>
    {title !== '' && (
      <View style={styles.head}>
        <Text style={styles.heading}>
          {isRequired && <Text style={styles.sign}>* </Text>}
          {title}
          {note && <Text style={styles.note}>{note}</Text>}
        </Text>
        {side}
      </View>
    )}
    <View style={[styles.card, style]}>{children}</View>
  </View>
);

/**
 * Brings its own margin of 12, equal to the side padding of a section, so its edges line up with
 * the cards when it stands between sections.
 */
export const NoteBox = ({ text }: { text: string }) => <Text style={styles.noteBox}>{text}</Text>;

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  ground: { backgroundColor: colors.minebg },
  content: { paddingBottom: 24 },
  section: { marginTop: 14, paddingHorizontal: 12 },
  head: { minHeight: 24, marginBottom: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  sign: { color: '#F62828' },
  note: { fontSize: 12, fontWeight: 'normal', color: colors.content },
  card: { borderRadius: 8, paddingHorizontal: 12, backgroundColor: colors.elbg },
  noteBox: {
    margin: 12,
    marginBottom: 0,
    padding: 10,
    borderRadius: 6,
    fontSize: 13,
    lineHeight: 20,
    color: colors.theme,
    backgroundColor: '#FDEEEA',
  },
});
