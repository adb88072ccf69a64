/*
 * Draws a dialog's card on a dimmed layer: a title, a body, and then either a row of buttons or a
 * close control under the card. It keeps no state and closes nothing itself; presses go straight
 * to the callbacks in the props, and whoever mounted the card decides what follows. The look
 * supplies what differs between the kits, and the caller's styles come after the built-in ones, so
 * they win.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { LayerFrame } from './overlay/LayerFrame';

/** What the two kits' dialogs draw apart. */
export interface DialogLook {
  /**
   * The base style of the body text; `contentStyle` is laid over it.
   */
  body: TextStyle;
  /** A close glyph under a tip, or only the place for it. */
  tipGlyph: boolean;
}

export interface DialogCardProps {
  /**
   * Undefined or empty leaves the title out, along with its margin.
   */
  title?: string;
  contentText?: string;
  /** Replaces the body text. */
  contentComponent?: ReactNode;
  /**
   * Has no effect with `isAlert` or `isTip`, where no cancel button is drawn.
   */
  cancelText?: string;
  confirmText?: string;
  /** One button only. */
  isAlert?: boolean;
  /** No buttons; a close glyph stands under the card. */
  isTip?: boolean;
  /**
   * Lets the confirm button grow as the cancel button does, so the two share the row. Otherwise it
   * is as wide as its label needs and the cancel button takes the rest.
   */
  isConfirmFull?: boolean;
  /** Only the buttons answer; else a tap anywhere beside them runs `overflowPress`. */
  isNeed?: boolean;
  /**
   * Run by the cancel button, and with `isTip` by the close control under the card.
   */
  cancelPress?: () => void;
  confirmPress?: () => void;
  overflowPress?: () => void;
  /**
   * Goes to the layer around the card, while `wrapperStyle` goes to the card itself.
   */
  containerStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<TextStyle>;
  cancelBtnStyle?: StyleProp<ViewStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  confirmBtnStyle?: StyleProp<ViewStyle>;
  confirmTextStyle?: StyleProp<TextStyle>;
  tipStyle?: StyleProp<ViewStyle>;
}

export const baseLook: DialogLook = { body: { color: colors.content, fontSize: 14, lineHeight: 18 }, tipGlyph: true };
/**
 * Without the glyph an empty place stands under a tip, and it still takes the press that runs
 * `cancelPress`.
 */
export const merchantLook: DialogLook = { body: { color: '#3F3F3F', fontSize: 16, lineHeight: 23, textAlign: 'center' }, tipGlyph: false };

interface CardButtonProps {
  label: string;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
}

/**
 * The label stands between two spacers that shrink far more readily than it does, so a long label
 * uses up their room before it is cut to one line.
 */
function CardButton({ label, onPress, style, textStyle }: CardButtonProps) {
  return (
    <Pressable role="button" aria-label={label} hitSlop={8} onPress={onPress} style={[styles.button, style]}>
      <View style={styles.end} />
      <Text style={[styles.label, textStyle]} numberOfLines={1}>
        {label}
      </Text>
      <View style={styles.end} />
    </Pressable>
  );
}

/**
 * `isTip` outranks `isAlert`: no button row is drawn, so `confirmPress` can't be reached. A
 * `contentComponent` other than null or undefined replaces the scroll view too, so long content
 * has to bring its own scrolling.
 */
export function DialogCard({ look = baseLook, ...props }: DialogCardProps & { look?: DialogLook }) {
  const { title, contentText = '', contentComponent, cancelText = '取消', confirmText = '确定', isAlert, isTip, isConfirmFull } = props;
  // The backdrop and the card share this handler, so a tap on the card's own title or padding
  // counts as a tap beside the buttons.
  const outsidePress = props.isNeed ? undefined : props.overflowPress;
  return (
    <LayerFrame dim="#373737D9" onBackdrop={outsidePress} style={props.containerStyle}>
      <Pressable accessible={false} tabIndex={-1} onPress={outsidePress} style={[styles.card, props.wrapperStyle]}>
        {title ? <Text style={[styles.title, props.titleStyle]}>{title}</Text> : null}
        {contentComponent ?? (
          <ScrollView style={styles.scroll} alwaysBounceVertical={false}>
            <Text style={[look.body, props.contentStyle]}>{contentText}</Text>
          </ScrollView>
        )}
        {isTip ? null : (
          <View style={[styles.buttons, isAlert && styles.centred]}>
            {isAlert ? null : (
              <CardButton
                label={cancelText}
                onPress={props.cancelPress}
                style={[styles.cancel, props.cancelBtnStyle]}
                textStyle={[styles.cancelLabel, props.cancelTextStyle]}
              />
            )}
            <CardButton
              label={confirmText}
              onPress={props.confirmPress}
              style={[styles.confirm, isConfirmFull && styles.stretched, props.confirmBtnStyle]}
              textStyle={props.confirmTextStyle}
            />
          </View>
        )}
      </Pressable>
      {isTip ? (
        <Pressable role="button" aria-label="关闭" hitSlop={12} onPress={props.cancelPress} style={[styles.tip, props.tipStyle]}>
          {look.tipGlyph ? <ToviIcon name="gb" size={px2dp._px2dp(40)} color="#fff" /> : <View style={styles.tipPlace} />}
        </Pressable>
      ) : null}
    </LayerFrame>
  );
}

/**
 * Both the card and the scroll area may shrink, so in a limited height a long text scrolls and the
 * buttons keep their place. `flexGrow: 0` keeps a short text from stretching the area.
 */
const styles = px2dp({
  card: { width: '72%', flexShrink: 1, padding: 40, borderRadius: 16, backgroundColor: colors.elbg, alignSelf: 'center', cursor: 'auto' },
  title: { marginBottom: 32, color: '#030303', fontSize: 17, fontWeight: '600', letterSpacing: 1, textAlign: 'center' },
  scroll: { flexGrow: 0, flexShrink: 1, marginVertical: 40 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  centred: { justifyContent: 'center' },
  button: {
    height: 60,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The rest of the inner margin: a long label in a narrow button takes it.
  end: { width: 30, flexShrink: 1000 },
  label: { flexShrink: 1, color: '#fff', fontSize: 14, textAlign: 'center' },
  cancel: { flex: 1, marginRight: px2dp._not(20), borderColor: colors.divider },
  cancelLabel: { color: colors.content },
  confirm: { backgroundColor: colors.theme },
  stretched: { flex: 1 },
  tip: { alignSelf: 'center', alignItems: 'center', marginTop: 40 },
  tipPlace: { width: 40, height: 40 },
});
