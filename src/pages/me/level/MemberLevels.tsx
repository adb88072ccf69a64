/*
 * Loads the membership levels and shows them as a badge over a row of tabs, one LevelGoods page to
 * a tab. Route parameters choose the look and may name the level to open; startLevel turns that
 * name into a tab index and a title. That pair is the state the badge and the pager share: swiping
 * or tapping a tab replaces it, and so does a new set of route parameters.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { Diment, statusBarHeight } from '~/host/metrics';
import { userCenterApi } from '~/services/userCenterApi';
import type { UpgradeInfo } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { LevelGoods } from './LevelGoods';
import { startLevel } from './levels';
import { type LevelLook, looks } from './looks';

interface MemberLevelsProps {
  /** The user's own level opens when none is named. */
  route: { params: { look: LevelLook; level_name?: string } };
}

/** The levels of membership: what each brings and what it takes to reach it. */
export default function MemberLevels({ route: { params } }: MemberLevelsProps) {
  // The light status bar is mounted only while this screen has focus. React Native merges the bars
  // of all mounted screens, so one left mounted here could still colour the bar of a screen opened
  // on top.
  const isFocused = useIsFocused();
  return (
    <SafeAreaView top={false}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <Image source={Images.grade_bg} style={styles.ground} />
      <Header safe title="我要升级" color="#fff" containerStyle={styles.header} />
      <Loaded tellsFailure load={() => userCenterApi.upgrade()} frame={content => <View style={styles.below}>{content}</View>}>
        {info => <LevelTabs info={info} params={params} />}
      </Loaded>
    </SafeAreaView>
  );
}

function LevelTabs({ info, params }: { info: UpgradeInfo; params: MemberLevelsProps['route']['params'] }) {
  const { level_list: levels, level_name: own = '' } = info;
  const { TabBar, pager, mayBeUnknown } = looks[params.look];
  // An empty level_name counts as none, hence || and not ??. With the tabs 普通 and 银牌, no name in
  // the route and 银牌 as the user's own level, index 1 opens.
  const start = () => startLevel(levels, params.level_name || own, mayBeUnknown);
  const [shown, setShown] = useState(start);
  // An open screen is given another level by whoever returns to it.
  const [followed, setFollowed] = useState(params);
  // Params are compared by identity, so a new object resets the tab even if it names the same
  // level. Setting state during render makes React render again before it draws, so the old tab
  // does not flash as it would with an effect. Without setFollowed the condition would stay true
  // and the renders would loop.
  if (followed !== params) {
    setFollowed(params);
    setShown(start());
  }
  // Undefined when the list is empty. The index can also point at a level other than the one
  // named: an unknown 店主 opens index 0 but keeps its own name, so the badge below compares names
  // and leaves a blank of the same size instead of showing the wrong icon.
  const level = levels[shown.index];
  return (
    <>
      <View style={styles.badge}>
        {level?.name === shown.name ? <Image source={level.icon} style={styles.picture} /> : <View style={styles.picture} />}
        <Text numberOfLines={1} style={styles.name}>
          {shown.name}
        </Text>
        {shown.name !== '' && shown.name === own && <Text style={styles.tag}>当前等级</Text>}
      </View>
      {levels.length > 0 && (
        <TabPager
          {...pager}
          tabs={levels.map(({ name }) => name)}
          page={shown.index}
          onPage={index => setShown({ index, name: levels[index]?.name ?? '' })}
          renderTabBar={bar => <TabBar tabs={bar.tabs} active={bar.activeTab} onChange={bar.goToPage} />}
          renderPage={index => {
            const page = levels[index];
            return page ? <LevelGoods level={page} index={index} look={params.look} /> : null;
          }}
        />
      )}
    </>
  );
}

/**
 * The height of badge and the top margin of below are one and the same figure, so change them
 * together.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: 'transparent' },
  name: { maxWidth: '80%', fontSize: 15, fontWeight: 'bold', color: '#F8E4B8' },
  ...px2dp({
    ground: { position: 'absolute', top: 0, left: 0, width: px2dp._not(Diment.size.width), height: 468 },
    // What the picture leaves below the header.
    badge: { height: px2dp._not(px2dp._px2dp(468 - 88) - statusBarHeight()), alignItems: 'center', justifyContent: 'center' },
    below: { flex: 1, marginTop: px2dp._not(px2dp._px2dp(468 - 88) - statusBarHeight()) },
    picture: { width: 208, height: 208 },
    tag: {
      position: 'absolute',
      top: 40,
      right: 0,
      paddingVertical: 8,
      paddingLeft: 24,
      paddingRight: 16,
      borderTopLeftRadius: 30,
      borderBottomLeftRadius: 30,
      overflow: 'hidden',
      fontSize: 12,
      color: '#5A4320',
      backgroundColor: colors.colorCBAA6B,
    },
  }),
});
