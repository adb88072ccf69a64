/*
 * Puts the whole team on one page under a dark header. FoundFansList, given no search word,
 * supplies the rows and calls `head` with the summary to draw what stands above them. The search
 * itself is on another page, reached by the button in the header.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { FansSummary } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { FanPersonCard } from './FanPersonCard';
import { FansCountCard } from './FansCountCard';
import { ListTitle } from './fanParts';
import { FoundFansList } from './TeamFansList';

/** The team on one page: its numbers, who has invited the user, and the fans. */
export default function FansOrderPage() {
  // Status bar, header and the start of the band share one colour, so they read as a single
  // surface.
  return (
    <SafeAreaView statusBg={colors.title}>
      <Header
        title="团队粉丝"
        color="#fff"
        containerStyle={styles.dark}
        rightComponent={
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="搜索粉丝"
            onPress={() => navigationService.goToRoute('FanSearchPage')}
            containerStyle={styles.search}
          >
            <Image source={Images.fans_search} style={styles.glass} />
          </Touchable>
        }
      />
      <FoundFansList head={head} />
    </SafeAreaView>
  );
}

/**
 * The negative margin takes back most of the band's height: 200 - 184 leaves 16, so the card
 * begins 16 below the band's top and, coming later, is drawn over it.
 */
const styles = StyleSheet.create({
  dark: { backgroundColor: colors.title },
  search: { height: '100%', paddingLeft: 20, justifyContent: 'center' },
  glass: { width: 20, height: 20 },
  // The card lies over it.
  ...px2dp({ band: { height: 200, marginBottom: -184 } }),
});

/**
 * FansCountCard without a type counts direct fans, and FanPersonCard without an id shows the
 * inviter.
 */
const head = (summary?: FansSummary) => (
  <>
    <LinearGradient colors={[colors.title, '#6B6258']} style={styles.band} />
    <FansCountCard data={summary} />
    <FanPersonCard />
    <ListTitle title="我的粉丝" />
  </>
);
