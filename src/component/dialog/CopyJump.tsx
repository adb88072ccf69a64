/*
 * Offers a copied text as a keyword for up to three kinds of search. `CopyJump` ties each kind to
 * a route and hands the choice to `CopyJumpDialog`, which mounts `CopyBaseDialog` as an overlay
 * and sees to it that one choice counts. The body gets its buttons from the tabs and pages in the
 * app store, read once when it mounts. A choice travels back as a `SearchKind`; closing travels
 * the same way without one.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { noop } from '~/config/constants';
import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import type { TabConfig } from '~/core/appTypes';
import { navigationService } from '~/core/navigationService';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { overlay } from '~/feedback/overlay/overlay';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Image } from '../image/Image';

/** Where a copied text can be searched: the shopping guide, local life, the mall. */
export type SearchKind = 'LM' | 'OTO' | 'ZY';

/**
 * A business that isn't listed here gives no kind, and its tab is left out of the offer.
 */
const kindOfBusiness: Record<number, SearchKind> = { 1: 'LM', 2: 'OTO', 3: 'ZY' };
/**
 * Read out for the icon buttons, which have no visible text.
 */
const labels: Record<SearchKind, string> = { LM: '搜索', OTO: '搜索本地生活', ZY: '搜索商城' };

interface SearchTab extends TabConfig {
  kind: SearchKind;
}

/** The first five tabs whose page belongs to a business that can be searched. */
function searchTabs(): SearchTab[] {
  // Each slot must hold an object, because it is destructured below; its `page` may be missing.
  const pages = [appStore.page0, appStore.page1, appStore.page2, appStore.page3, appStore.page4];
  return pages.flatMap(({ page }, index) => {
    const tab = appStore.tabs[index];
    const kind = page && kindOfBusiness[page.business_id];
    // An empty array drops the tab. Pages of the businesses 1, 2, 3, 4, 1 give LM, OTO, ZY, LM.
    // The page's id replaces the one in the tab's copy.
    return tab && kind ? [{ ...tab, business_id: page.business_id, kind }] : [];
  });
}

interface CopyBaseDialogProps {
  /**
   * The card shows at most three lines of it; the search gets the whole text.
   */
  text: string;
  /** Gets the chosen search; none for the close glyph. */
  cancelPress?: (kind?: SearchKind) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the close glyph and comes after its own style, so it wins.
   */
  tipStyle?: StyleProp<ViewStyle>;
}

export const CopyBaseDialog = observer(function CopyBaseDialog({
  text,
  cancelPress = noop,
  containerStyle,
  tipStyle,
}: CopyBaseDialogProps) {
  // `searchTabs` is passed uncalled, so it runs only for the first render. Later changes in the
  // store don't move the buttons, and the index keys below rely on that.
  const [tabs] = useState(searchTabs);
  // Loads the title that the guide button appends to its label; the observer renders again when it
  // arrives. A failure is ignored, as the button works without a title.
  useEffect(() => void userStore.getUserCenter().catch(noop), []);

  // Only the first guide tab gets a button. Further ones vanish, since `others` leaves out every
  // LM tab.
  const guide = tabs.find(tab => tab.kind === 'LM');
  // One kind can occur twice here, so it couldn't serve as a key.
  const others = tabs.filter(tab => tab.kind !== 'LM');
  return (
    <LayerFrame dim="#373737D9" style={containerStyle}>
      <Image source={Images.CopyJump} style={styles.picture} />
      <View style={styles.card}>
        <Text numberOfLines={3} style={styles.text}>
          {text}
        </Text>
        {guide && (
          <Pressable role="button" onPress={() => cancelPress('LM')} style={styles.button}>
            <View style={styles.circle}>
              <Image source={guide.activeIcon} style={styles.guideIcon} />
            </View>
            <Text numberOfLines={1} style={styles.label}>
              搜索{userStore.userinfo.order?.title}
            </Text>
          </Pressable>
        )}
        {guide && others.length > 0 && (
          <View style={styles.separator}>
            <View style={styles.rule} />
            <Text style={styles.separatorText}>其他搜索</Text>
            <View style={styles.rule} />
          </View>
        )}
        <View style={styles.others}>
          {others.map(({ kind, activeIcon }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes while the dialog is open
            <Pressable key={index} role="button" aria-label={labels[kind]} onPress={() => cancelPress(kind)}>
              <Image source={activeIcon} style={styles.icon} />
            </Pressable>
          ))}
        </View>
      </View>
      <Pressable role="button" aria-label="关闭" hitSlop={12} onPress={() => cancelPress()} style={[styles.close, tipStyle]}>
        <ToviIcon name="gb" size={px2dp._px2dp(40)} color="#fff" />
      </Pressable>
    </LayerFrame>
  );
});

/** Opens the offer. Whatever is chosen runs first, then the dialog closes. */
export function CopyJumpDialog({ cancelPress = noop, ...body }: CopyBaseDialogProps) {
  // Uses `handle` before its declaration, which works because a tap or the back key can come only
  // after `mount` has returned.
  const choose = (kind?: SearchKind) => {
    // Ignores a second tap while the closing animation still shows the buttons.
    if (!handle.isOpen) return;
    // If this throws, `destroy` isn't reached and the dialog stays open.
    cancelPress(kind);
    handle.destroy();
  };
  const handle = overlay.mount(<CopyBaseDialog {...body} cancelPress={choose} />, 'dialog', {
    animated: true,
    // The back key counts as the close glyph: `cancelPress` runs without a kind.
    onBack: () => choose(),
  });
  return handle;
}

export interface CopiedText {
  /**
   * When it is missing, the default of `CopyJump` is both shown and searched.
   */
  text?: string;
  /** City of the local-life search. */
  id?: number;
  lat?: number;
  lon?: number;
}

/** Offers a copied text as a keyword for the searches that the bottom tabs carry. */
export function CopyJump({ text = '复制粘贴内容', id, lat, lon }: CopiedText = {}) {
  // Each route names its parameters differently: local life takes `keywords`, the other two take
  // `keyword`. These are functions, so nothing navigates until one is chosen.
  const search = {
    LM: () => navigationService.goToRoute(QdzPageName.SearchList, { keyword: text, searchType: 0 }),
    OTO: () => navigationService.goToRoute('SearchResult', { cityId: id, lat, lon, keywords: text }),
    ZY: () => navigationService.goToRoute('GoodSearchPage', { keyword: text }),
  };
  // Without a kind nothing is looked up, so closing doesn't navigate. `lowClose` replaces the
  // glyph's top margin of `design(40)` with `design(80)`.
  return CopyJumpDialog({ text, tipStyle: styles.lowClose, cancelPress: kind => kind && search[kind]() });
}

/**
 * For single lengths in a sheet whose other numbers are used as written.
 */
const design = px2dp._px2dp;

const styles = StyleSheet.create({
  picture: { width: 275, height: 153, alignSelf: 'center', borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: colors.elbg },
  card: {
    width: 275,
    paddingBottom: 15,
    alignSelf: 'center',
    alignItems: 'center',
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: colors.elbg,
  },
  text: { maxWidth: 201, marginVertical: design(40), fontSize: 12, lineHeight: 17, textAlign: 'center' },
  button: {
    width: 208,
    height: 38,
    marginBottom: 15,
    paddingHorizontal: 40,
    borderRadius: 30,
    backgroundColor: colors.theme,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    position: 'absolute',
    left: 3,
    top: 3,
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: colors.elbg,
    alignItems: 'center',
    justifyContent: 'center',
  },
  guideIcon: { width: 23, height: 23 },
  label: { color: '#fff', fontSize: 14 },
  separator: { width: 228, flexDirection: 'row', alignItems: 'center' },
  rule: { flex: 1, height: 1, backgroundColor: colors.content },
  separatorText: { marginHorizontal: 8, fontSize: 10 },
  others: { width: 255, marginTop: 15, marginBottom: 15, flexDirection: 'row', justifyContent: 'space-around' },
  icon: { width: 39, height: 39 },
  close: { alignSelf: 'center', marginTop: design(40) },
  lowClose: { marginTop: design(80) },
});
