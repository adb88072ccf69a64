/*
 * Draws the pieces that a cart screen is put together from: heads above the goods, the goods'
 * lines, the bar with the total and the view of an empty cart. The parts keep no state: ticks,
 * prices and the edit mode come in as props, and presses go out through callbacks. The `subject`
 * that several of them take is a key of `looks`, which yields the colour, the gradient and the
 * ticked mark. The bar asks before it deletes, while a line and the head of the gone goods call
 * their owner without a question.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { GoodsImage } from '../image/GoodsImage';
import { Image } from '../image/Image';
import { PlainImage } from '../image/PlainImage';
import { ConfirmDialog } from '../modals/ConfirmDialog';
import { goHome } from '../PopoverMenu';
import { SlidingRow } from '../rows/SlidingRow';

/** The carts of the mall and of local life differ in their looks alone. */
const looks = {
  zy: { colour: subjectTheme.zyColor, gradient: subjectTheme.zyBottomColor, chosen: Images.ziying_chosen },
  oto: { colour: subjectTheme.otoColor, gradient: subjectTheme.otoBottomColor, chosen: Images.oto_chosen },
};

interface Subject {
  /**
   * Taken from the keys of `looks`, so a new entry there is at once a permitted subject, and a
   * missing one is a type error.
   */
  subject: keyof typeof looks;
}

interface SelectorProps extends Subject {
  /**
   * Read out by a screen reader but not drawn; visible words go in as children.
   */
  label: string;
  /**
   * Held by the owner. A press changes nothing here by itself: the mark turns when the next value
   * arrives.
   */
  isOn: boolean;
  onPress: () => void;
  /** Beside the mark. */
  children?: ReactNode;
}

/**
 * Without children the mark sits in a cell 72 wide, the same cell that NoSelector and the mark of
 * gone goods use, so that what follows starts at one left edge. With children the cell gives way
 * to a padded row that grows with its content. The unticked mark is the same for both subjects.
 */
export const Selector = ({ subject, label, isOn, onPress, children }: SelectorProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={isOn}
    onPress={onPress}
    containerStyle={children ? styles.texted : styles.selector}
  >
    <PlainImage source={isOn ? looks[subject].chosen : Images.ziying_unselected} style={styles.mark} />
    {children}
  </Touchable>
);

interface CartHeadProps {
  /**
   * Drawn first in the row. A Selector without children or a NoSelector keeps the name in line
   * with the pictures of the goods below, since both have the same cell width.
   */
  selector: ReactNode;
  name: string;
  /**
   * The pressable part takes all the width that the selector and the children leave, so the blank
   * space behind a short name opens the shop too.
   */
  onOpen: () => void;
  /**
   * At the right end, behind the name.
   */
  children?: ReactNode;
}

/** Above a shop's goods. */
export const CartHead = ({ selector, name, onOpen, children }: CartHeadProps) => (
  <View style={styles.shop}>
    {selector}
    <Touchable accessibilityRole="button" onPress={onOpen} containerStyle={styles.name}>
      <Text numberOfLines={1} style={styles.nameText}>
        {name}
      </Text>
      <Image source={Images.ZY_Goods_1} style={styles.arrow} />
    </Touchable>
    {children}
  </View>
);

/** Above what can't be bought any more. */
export const GoneHead = ({ name, onClear }: { name: string; onClear: () => void }) => (
  <View style={[styles.shop, styles.goneHead]}>
    <Text numberOfLines={1} style={styles.goneName}>
      {name}
    </Text>
    <Touchable
      accessibilityRole="button"
      onPress={() => {
        // Clearing the goods moves whatever is below them up to where the finger is, so the tap
        // shield is told before the list changes.
        movedUnderFinger();
        onClear();
      }}
    >
      <Text style={styles.clear}>删除所有失效商品</Text>
    </Touchable>
  </View>
);

interface CartLineProps extends Subject {
  /** Stands before the picture; without it the goods can't be bought any more. */
  selector?: ReactNode;
  /**
   * Handed to GoodsImage as it is, also when there is none.
   */
  picture?: string;
  /**
   * Drawn in two lines at most, and also the spoken label of the picture's button.
   */
  title: string;
  /**
   * Shared by the picture and the title. The title's touchable is not accessible, so that a screen
   * reader meets one button for the goods instead of two that do the same.
   */
  onOpen: () => void;
  /** Drawn in grey. */
  faded?: boolean;
  /** Below the title. */
  children?: ReactNode;
  /**
   * Drawn inside a Text that shrinks to fit one line, so it should be text or nested Text. When
   * the line is faded, grey replaces the subject's colour because it comes later in the style
   * list.
   */
  price?: ReactNode;
  /** At the end of the price's line. */
  control?: ReactNode;
  /**
   * Handed to the sliding row without the question that CartBar asks. An owner that wants one
   * wraps its action in askToDelete.
   */
  onDelete: () => void;
  /** Of its shop. */
  isLast: boolean;
}

/** A goods in a cart. It slides to the left to be deleted. */
export const CartLine = ({
  subject,
  selector,
  picture,
  title,
  onOpen,
  faded,
  children,
  price,
  control,
  onDelete,
  isLast,
}: CartLineProps) => (
  <View style={[styles.frame, isLast && styles.last]}>
    <SlidingRow button={<Text style={styles.deleteText}>删除</Text>} onPress={onDelete}>
      <View style={styles.row}>
        {selector ?? (
          <View style={styles.selector}>
            <Text style={styles.gone}>失效</Text>
          </View>
        )}
        <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={onOpen}>
          <GoodsImage source={picture} style={styles.picture} />
        </Touchable>
        <View style={styles.texts}>
          <View style={styles.names}>
            <Touchable accessible={false} onPress={onOpen}>
              <Text numberOfLines={2} style={[styles.title, faded && styles.faded]}>
                {title}
              </Text>
            </Touchable>
            {children}
          </View>
          <View style={styles.foot}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.price, { color: looks[subject].colour }, faded && styles.faded]}>
              {price}
            </Text>
            {control}
          </View>
        </View>
      </View>
    </SlidingRow>
  </View>
);

/** Stands where a selector would. */
export const NoSelector = () => (
  <View style={styles.selector}>
    <View style={[styles.mark, styles.circle]} />
  </View>
);

/**
 * Returns without waiting for the user: `remove` is handed over as the dialog's confirm action.
 * Its result is dropped, so a promise is not awaited here and `remove` has to deal with its own
 * failures.
 */
export const askToDelete = (remove: () => unknown) => ConfirmDialog.open({ title: '确认删除宝贝？', confirmfn: () => void remove() });

interface CartBarProps extends Subject {
  /**
   * Swaps the total and the settle button for the delete button. The selector of all goods stays
   * in both modes.
   */
  isEdit: boolean;
  /**
   * Just draws the tick. Whether all goods count as chosen, for instance in an empty cart, is for
   * the owner to work out.
   */
  isAll: boolean;
  onAll: () => void;
  /**
   * Already formatted by the owner; the bar puts the ¥ sign before it and shrinks the text if it
   * is too long for the line.
   */
  money: string;
  /**
   * The whole wording of the button, so a count of the ticked goods belongs in it.
   */
  settleText: string;
  /**
   * The button takes presses whatever the total is, so the owner decides what happens when nothing
   * is ticked.
   */
  onSettle: () => void;
  /**
   * Runs by way of askToDelete, so an owner that asked again would show two questions in a row.
   */
  onDelete: () => void;
}

/** What can be done with the ticked goods. */
export const CartBar = ({ subject, isEdit, isAll, onAll, money, settleText, onSettle, onDelete }: CartBarProps) => (
  <View style={styles.bar}>
    <Selector subject={subject} label="全选" isOn={isAll} onPress={onAll}>
      <Text style={styles.all}>全选</Text>
    </Selector>
    <View style={styles.rest} />
    {isEdit ? (
      <Touchable accessibilityRole="button" onPress={() => askToDelete(onDelete)} containerStyle={styles.remove}>
        <Text style={styles.removeText}>删除</Text>
      </Touchable>
    ) : (
      <>
        <Text style={styles.text}>合计：</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.total, { color: looks[subject].colour }]}>
          ¥ {money}
        </Text>
        <Touchable accessibilityRole="button" onPress={onSettle}>
          <LinearGradient colors={looks[subject].gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.settle}>
            <Text style={styles.settleText}>{settleText}</Text>
          </LinearGradient>
        </Touchable>
      </>
    )}
  </View>
);

interface EmptyCartProps extends Subject {
  /**
   * A bundled image, which React Native refers to by a number, and not an address.
   */
  picture: number;
  text: string;
  /** With a button that leads to the app's home. */
  leadsHome: boolean;
}

export const EmptyCart = ({ subject, picture, text, leadsHome }: EmptyCartProps) => {
  // Serves the border and the words of the button, which has no fill of its own.
  const { colour } = looks[subject];
  return (
    <View style={styles.empty}>
      <Image source={picture} style={styles.emptyPicture} />
      <Text style={styles.emptyText}>{text}</Text>
      {leadsHome && (
        <Touchable accessibilityRole="button" onPress={goHome} containerStyle={[styles.home, { borderColor: colour }]}>
          <Text style={{ color: colour }}>去逛逛</Text>
        </Touchable>
      )}
    </View>
  );
};

/**
 * Lengths inside px2dp are in its design units, while those after the spread are used as written.
 * A name must not stand in both groups: the later style would replace the earlier one whole, not
 * merge with it. `frame` hides its overflow so that the sliding row is clipped to the rounded
 * corners that `last` adds. The radius of `circle` is half the 36 of `mark`, which makes
 * NoSelector's disc round.
 */
const styles = StyleSheet.create({
  ...px2dp({
    selector: { width: 72, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
    texted: { paddingHorizontal: 18, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
    mark: { width: 36, height: 36 },
    all: { marginLeft: 18, fontSize: 13 },
    circle: { borderRadius: 18, backgroundColor: '#E4E4E4' },
    shop: {
      height: 88,
      marginHorizontal: 20,
      borderTopLeftRadius: 16,
      borderTopRightRadius: 16,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.elbg,
    },
    goneHead: { paddingHorizontal: 24 },
    name: { flex: 1, height: 88, flexDirection: 'row', alignItems: 'center' },
    arrow: { width: 24, height: 24, marginLeft: 6 },
    frame: { marginHorizontal: 20, backgroundColor: colors.elbg, overflow: 'hidden' },
    last: { marginBottom: 20, borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
    row: { paddingVertical: 20, paddingRight: 20, flexDirection: 'row' },
    picture: { width: 180, height: 180, borderRadius: 12 },
    bar: { height: 104, paddingLeft: 20, paddingRight: 24, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    remove: {
      width: 160,
      height: 64,
      borderRadius: 32,
      borderWidth: 1,
      borderColor: colors.theme,
      alignItems: 'center',
      justifyContent: 'center',
    },
    total: { flexShrink: 1, marginRight: 20, fontSize: 17, fontWeight: 'bold' },
    settle: { width: 200, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
    empty: { paddingTop: 200, alignItems: 'center' },
    emptyPicture: { width: 290, height: 260 },
    emptyText: { marginVertical: 30, fontSize: 14, color: colors.content },
    home: { paddingHorizontal: 50, paddingVertical: 16, borderRadius: 40, borderWidth: 1 },
  }),
  nameText: { flexShrink: 1, fontSize: 14, fontWeight: 'bold' },
  goneName: { flex: 1, fontSize: 14, fontWeight: 'bold' },
  clear: { fontSize: 12, color: colors.content },
  gone: { fontSize: 11, color: colors.content },
  texts: { flex: 1, marginLeft: 10, justifyContent: 'space-between' },
  names: { flexGrow: 1 },
  title: { fontSize: 13, lineHeight: 18 },
  faded: { color: colors.content },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { flexShrink: 1, marginRight: 8, fontSize: 15, fontWeight: 'bold' },
  deleteText: { fontSize: 14, color: '#fff' },
  text: { fontSize: 13 },
  rest: { flexGrow: 1 },
  removeText: { fontSize: 14, color: colors.theme },
  settleText: { fontSize: 14, color: '#fff' },
});
