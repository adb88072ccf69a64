import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { TabPager } from '~/component/tabs/TabPager';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Touchable } from '~/theme/Touchable';

const pictures = appStore.leadImgs;
const pages = pictures.map((_, index) => `引导图${index + 1}`);

/** The guide pages of the first run. A tap on the last one enters the app. */
export default function Lead() {
  const [page, setPage] = useState(0);
  return (
    <TabPager
      tabs={pages}
      page={page}
      onPage={setPage}
      overScrollMode="never"
      renderTabBar={() => null}
      renderPage={index => {
        const isLast = index === pages.length - 1;
        return (
          <Touchable
            containerStyle={styles.page}
            disabled={!isLast}
            onPress={navigationService.resetDefault}
            accessibilityRole={isLast ? 'button' : 'image'}
            accessibilityLabel={isLast ? '进入首页' : pages[index]}
          >
            {/* A browser would drag the picture in place of the page. */}
            <Image source={pictures[index]} resizeMode="cover" style={styles.picture} draggable={false} />
          </Touchable>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, picture: { width: '100%', height: '100%' } });
