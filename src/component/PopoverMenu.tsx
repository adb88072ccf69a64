/*
 * Shows a button that opens a small list of entries below itself and reports the one picked. A tap
 * first checks the login state, then asks the caller for the entries, then gets the button's
 * anchor, and only after that sets the state that shows the popover. The entries are fetched anew
 * at each tap, so a menu can change with its page. Two helpers stand beside the component: one
 * tells whether an entry would lead somewhere else, the other pops the stack to its first screen.
 */
import { StackActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { IsTabPage } from '~/core/routeChoice';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from './image/Image';
import type { PictureSource } from './image/pictureSource';
import { anchorBelow, Popover, type PopoverAnchor } from './Popover';

/**
 * The title is also the row's React key, so two entries of one menu need different titles.
 */
export interface PopoverEntry {
  title?: string;
  image?: PictureSource;
}

export interface PopoverButtonProps {
  /** The button's picture; with `img` its ground is clear. */
  info?: { image?: PictureSource; img?: PictureSource };
  /**
   * Goes to the button's container. The picture inside fills 100% of it both ways, so the size of
   * the button has to come from here.
   */
  style?: StyleProp<ViewStyle>;
}

/** The screens that stand in the menus themselves. */
const ownEntries = { cardPackage: '卡券包', goodsCar: '购物车' };
export type MenuPage = keyof typeof ownEntries;

/** Neither menu leads to where the user is. */
export const leadsAway = (title: string | undefined, pageName?: MenuPage) =>
  !(title === '首页' && IsTabPage()) && !(pageName && title === ownEntries[pageName]);

/** Back to the first screen of the stack. */
export const goHome = () => navigationService.getNavigation().dispatch?.(StackActions.popToTop());

interface PopoverMenuProps<Entry> extends PopoverButtonProps {
  colour: string;
  /** Gives the entries at each tap; nothing keeps the menu closed. */
  loadEntries: () => readonly Entry[] | undefined | Promise<readonly Entry[] | undefined>;
  onPick: (entry: Entry) => void;
}

/** A "more" button with a small menu below it. A signed-out user is led to sign in. */
export function PopoverMenu<Entry extends PopoverEntry>({ info = {}, style, colour, loadEntries, onPick }: PopoverMenuProps<Entry>) {
  const button = useRef<View>(null);
  // Entries and anchor are set and cleared as one value, so the popover has an anchor only while
  // there are rows to show. Undefined means closed.
  const [menu, setMenu] = useState<{ entries: readonly Entry[]; anchor: PopoverAnchor }>();
  const close = () => setMenu(undefined);

  const open = async () => {
    if (!appStore.isLogin) {
      navigationService.resetMain();
      return;
    }
    const entries = await loadEntries();
    // Undefined and an empty list both end here, before the anchor is asked for.
    if (!entries?.length) return;
    anchorBelow(button.current, anchor => setMenu({ entries, anchor }));
  };

  return (
    <>
      <Touchable ref={button} accessibilityRole="button" accessibilityLabel="更多" onPress={open} containerStyle={style}>
        <Image source={info.img || info.image} style={[styles.fill, info.img ? styles.clear : undefined]} />
      </Touchable>
      <Popover anchor={menu?.anchor} colour={colour} onClose={close}>
        {menu?.entries.map(entry => (
          <Touchable
            key={entry.title}
            accessibilityRole="menuitem"
            onPress={() => {
              // The menu is cleared before the pick is reported, so a handler that navigates does
              // not leave it open behind the new screen.
              close();
              onPick(entry);
            }}
            containerStyle={styles.row}
          >
            <Image source={entry.image} style={styles.icon} />
            <Text numberOfLines={1} style={styles.title}>
              {entry.title}
            </Text>
          </Touchable>
        ))}
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  clear: { backgroundColor: 'transparent' },
  row: { height: 52, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 24, height: 24, marginRight: 14, backgroundColor: 'transparent' },
  title: { fontSize: 15, color: '#fff' },
});
