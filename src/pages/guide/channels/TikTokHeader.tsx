/*
 * Lays a transparent title bar over the films, with a row of category tabs that folds to the width
 * of the chosen one. The toggle animates two widths side by side, the row's and its own, while the
 * tab bar's handle supplies the width to fold to and scrolls the chosen tab into view at the end.
 * Choosing a category is reported to the parent by index.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ScrollTabBar, type ScrollTabBarHandle, type TabRenderInfo } from '~/component/tabs/ScrollTabBar';
import { Header } from '~/component/views/HeaderBar';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { TiktokCategory } from './VideoFeedScreen';

/**
 * Converted to plain numbers when the module loads, because the animations need numeric targets.
 */
const openToggle = px2dp._px2dp(104);
const closedToggle = px2dp._px2dp(44);
/**
 * Open, the row and the toggle together fill the screen's width.
 */
const openRow = Diment.size.width - openToggle;

interface TikTokHeaderProps {
  data: readonly TiktokCategory[];
  onChange: (index: number) => void;
}

/** Over the films: the title, and the categories in a row that folds to the chosen one. */
export function TikTokHeader({ data, onChange }: TikTokHeaderProps) {
  // The categories mount once there is data, so the tab bar never starts with an empty list.
  return (
    <View style={styles.head}>
      <Header title="澜播" color="#fff" safe containerStyle={styles.clear} />
      {data.length > 0 && <Categories data={data} onChange={onChange} />}
    </View>
  );
}

function Categories({ data, onChange }: TikTokHeaderProps) {
  const bar = useRef<ScrollTabBarHandle>(null);
  const [isOpen, setOpen] = useState(true);
  const [isMoving, setMoving] = useState(false);
  // Kept in a ref, so a render in the middle of an animation doesn't start the width anew.
  const rowWidth = useRef(new Animated.Value(openRow)).current;
  const toggleWidth = useRef(new Animated.Value(openToggle)).current;

  const toggle = () => {
    const willOpen = !isOpen;
    const glide = (value: Animated.Value, toValue: number) => {
      // Stopping a running glide ends its callback with `finished` false, so a quick second tap
      // goes on from the current width. Width is a layout property, which the native driver can't
      // animate.
      value.stopAnimation();
      return Animated.timing(value, { toValue, duration: 250, useNativeDriver: false });
    };
    setOpen(willOpen);
    setMoving(true);
    // With an active tab 90 wide, folding takes the row's limit from `openRow` to 90 and the
    // toggle from `openToggle` to `closedToggle`. Without a handle the row folds to 0.
    Animated.parallel([
      glide(rowWidth, willOpen ? openRow : (bar.current?.getActiveWidth() ?? 0)),
      glide(toggleWidth, willOpen ? openToggle : closedToggle),
    ]).start(({ finished }) => {
      if (!finished) return; // the next one runs already
      // The tabs take touches again, and the scroll waits until here because the row has its final
      // width only now.
      setMoving(false);
      bar.current?.scrollToActive();
    });
  };

  return (
    <View style={styles.row}>
      <Animated.View style={{ maxWidth: rowWidth, pointerEvents: isMoving ? 'none' : 'auto' }}>
        <ScrollTabBar ref={bar} data={data} renderItem={renderTab} onChange={onChange} style={styles.bar} />
        {isOpen && <LinearGradient colors={['rgba(255,255,255,0)', 'rgba(255,255,255,0.6)', 'rgba(255,255,255,0)']} style={styles.fade} />}
      </Animated.View>
      <Touchable
        animated
        accessibilityRole="button"
        accessibilityLabel={isOpen ? '收起分类' : '展开分类'}
        onPress={toggle}
        containerStyle={[styles.toggle, { width: toggleWidth }]}
      >
        <View style={styles.reach} />
        <ToviIcon name={isOpen ? 'dou_left' : 'dou_right'} size={18} color="#fff" />
      </Touchable>
    </View>
  );
}

/**
 * The underline keeps its place in each tab and merely gets its colour when active, so choosing a
 * tab doesn't shift the name.
 */
const renderTab = ({ item, isActive, onPress }: TabRenderInfo<TiktokCategory>) => (
  <Touchable accessibilityRole="tab" aria-selected={isActive} onPress={onPress} containerStyle={styles.tab}>
    <Text style={[styles.name, isActive && styles.activeName]}>{item.name}</Text>
    <View style={[styles.underline, isActive && styles.shown]} />
  </Touchable>
);

/**
 * `head` is absolute and takes no room; `VideoFeedScreen` leaves space above its feed by a margin.
 */
const styles = StyleSheet.create({
  head: { position: 'absolute', top: 0, left: 0, right: 0 },
  clear: { backgroundColor: 'transparent' },
  row: { flexDirection: 'row', alignItems: 'center' },
  fade: { position: 'absolute', top: 10, bottom: 10, right: 0, width: 1, pointerEvents: 'none' },
  // In place of `hitSlop`, which a browser does not know.
  reach: { position: 'absolute', top: -10, bottom: -10, left: -10, right: -10 },
  ...px2dp({
    bar: { flexGrow: 0, height: 78 },
    tab: { height: 78, paddingHorizontal: 24, alignItems: 'center', justifyContent: 'center' },
    underline: { marginTop: 6, width: 36, height: 4, borderRadius: 2 },
    toggle: { height: 78, alignItems: 'center', justifyContent: 'center' },
  }),
  name: { fontSize: 14, color: '#fff' },
  activeName: { fontSize: 17, fontWeight: 'bold' },
  shown: { backgroundColor: colors.elbg },
});
