/*
 * Shows one dialog about a promotion task, in one of several wordings. `show` picks the wording by
 * `type`, mounts `Popup` with the caller's values and remembers the handle, so that the next call
 * can close it first. The wordings are plain `Kind` records that `Popup` draws without knowing
 * which one it has. Backdrop, back key and refusing button only close; the confirming button may
 * run the caller's callback before it closes.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import { SingleTouchable } from '../buttons/DebouncedTouchable';
import { ResultPicture } from './ResultPicture';

interface PopupValues {
  money?: number | string;
  /** Unix seconds. */
  startTime?: number | string;
  /**
   * Formatted just like `startTime`, so it takes the same unit.
   */
  endtime?: number | string;
  level_name?: string;
}

export interface PromotionTaskOptions {
  /** Without it the open popup only closes. */
  show?: boolean;
  /** 1: the task is taken; 2: the member's level is too low; any other: a task is offered. */
  type?: number;
  /**
   * Each wording reads only the values it needs: the amount and both times, the level, or the
   * amount alone.
   */
  option?: PopupValues;
  /** Of the confirming button, for an offer and a level too low. */
  callback?: () => void;
}

/**
 * Runs from left to right across the confirming button.
 */
type Gradient = readonly [string, string];
const orange: Gradient = ['#FFB602', '#FF8B00'];
const red: Gradient = ['#F89168', colors.theme];

/**
 * A new wording needs a record of this type and a branch in `show`; `Popup` stays as it is.
 */
interface Kind {
  picture?: 'taken' | 'refused';
  title: string;
  /**
   * A function, since the text depends on values known only when the popup is shown.
   */
  body: (values: PopupValues) => ReactNode;
  /**
   * Left out, there is no second button and the confirming one moves to the middle.
   */
  refuse?: string;
  confirm: string;
  gradient: Gradient;
}

/**
 * Nested in another Text, so the amount flows within the sentence and differs only in its style.
 */
const Money = ({ children }: { children: ReactNode }) => <Text style={styles.money}>{children}</Text>;

const taken: Kind = {
  picture: 'taken',
  title: '你已领取限时推广任务',
  // The zeros step in only for times left out, not for null.
  body: ({ money, startTime = 0, endtime = 0 }) => (
    <>
      <Text style={styles.text}>
        完成推广任务共可获得<Money>{money}元</Money>红包还不赶快行动起来！
      </Text>
      <Text style={[styles.text, styles.time]}>{`任务时间：${datefmt(startTime)} 至\n${datefmt(endtime)}`}</Text>
    </>
  ),
  confirm: '确定',
  gradient: orange,
};
const levelTooLow: Kind = {
  picture: 'refused',
  title: '会员等级不满足领取条件',
  // Each line serves as its own key, so no two may read the same.
  body: ({ level_name }) =>
    [`当前可领任务最低会员等级为${level_name}`, '您当前会员等级暂不支持领取任务', '您可升级后领取任务赚推广红包'].map(line => (
      <Text key={line} style={styles.text}>
        {line}
      </Text>
    )),
  refuse: '取消',
  confirm: '确定',
  gradient: orange,
};
const offer: Kind = {
  title: '限时推广任务',
  body: ({ money }) => (
    <Text style={styles.text}>
      为你找到该商品的推广任务， 共可获得<Money>{money}</Money>元红包， 点击可领取任务哦！
    </Text>
  ),
  refuse: '再想想',
  confirm: '我要领取',
  gradient: red,
};

interface PopupProps {
  kind: Kind;
  values: PopupValues;
  close: () => void;
  confirm: () => void;
}

/**
 * Keeps no state of its own. The picture's size and the styles at the end are both converted from
 * a layout 375 wide, so they have to change together.
 */
function Popup({ kind, values, close, confirm }: PopupProps) {
  return (
    <LayerFrame onBackdrop={close}>
      <View style={styles.card}>
        {kind.picture && (
          <View style={styles.picture}>
            <ResultPicture kind={kind.picture} width={px2dp._px2dp(95, 375)} height={px2dp._px2dp(58, 375)} />
          </View>
        )}
        <Text style={styles.title}>{kind.title}</Text>
        {kind.body(values)}
        <View style={[styles.buttons, !kind.refuse && styles.centred]}>
          {kind.refuse && (
            <SingleTouchable onPress={close} style={[styles.button, styles.quiet]}>
              <Text style={[styles.label, styles.quietLabel]}>{kind.refuse}</Text>
            </SingleTouchable>
          )}
          <SingleTouchable onPress={confirm}>
            <LinearGradient colors={kind.gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
              <Text style={styles.label}>{kind.confirm}</Text>
            </LinearGradient>
          </SingleTouchable>
        </View>
      </View>
    </LayerFrame>
  );
}

/**
 * Shared by all callers. It isn't cleared when the user closes the popup, so the next `show` may
 * call `destroy` on a handle that is already closed.
 */
let open: OverlayHandle | undefined;

/** The popup of promotion tasks. At most one is open. */
export const PromotionTaskPopup = {
  // The default applies only to a call without any argument. `show({ type: 2 })` leaves `show`
  // undefined, so it closes the open popup and mounts nothing.
  show({ show, type, option = {}, callback = noop }: PromotionTaskOptions = { show: true, type: 1 }) {
    open?.destroy();
    open = undefined;
    if (!show) return undefined;

    // A missing type also counts as an offer.
    const kind = type === 1 ? taken : type === 2 ? levelTooLow : offer;
    // Names `handle` before its declaration, which works because it runs only after `mount` has
    // returned.
    const close = () => handle.destroy();
    const confirm = () => {
      if (!handle.isOpen) return; // dismissed while the button still waited
      // For a task already taken the button merely closes, even if a callback was given. Otherwise
      // the callback runs first; should it show another popup, `close` still ends only this one,
      // as it holds its own handle rather than `open`.
      if (kind !== taken) callback();
      close();
    };
    const handle = overlay.mount(<Popup kind={kind} values={option} close={close} confirm={confirm} />, 'dialog', {
      onBack: close,
      animated: true,
    });
    open = handle;
    return handle;
  },

  // Closes just the popup whose handle is given and does nothing without one. To close whichever
  // is open, call `show` with `show: false`.
  hide(handle?: OverlayHandle) {
    handle?.destroy();
  },
};

/**
 * The card is 270 wide with a padding of 20, so two buttons of 100 leave a gap of 30. The picture
 * is 58 high and starts at -29, so half of it stands above the card.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      card: { width: 270, padding: 20, borderRadius: 8, alignSelf: 'center', backgroundColor: colors.elbg },
      picture: { position: 'absolute', top: -29, left: 87 },
      title: { marginVertical: 20, color: '#3F3F3F', fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
      text: { color: '#3F3F3F', fontSize: 14, lineHeight: 18, textAlign: 'center' },
      money: { color: colors.theme, fontSize: 14 },
      time: { marginTop: 10 },
      buttons: { marginTop: 27, flexDirection: 'row', justifyContent: 'space-between' },
      centred: { justifyContent: 'center' },
      button: { width: 100, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
      quiet: { borderWidth: 1, borderColor: colors.divider, backgroundColor: colors.elbg },
      label: { color: '#fff', fontSize: 14 },
      quietLabel: { color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
