import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { Image } from '~/component/image/Image';
import { Touchable } from '~/component/Touchable';
import { Diment } from '~/host/metrics';
import { navigationService } from '~/navigation/navigationService';
import { appStore } from '~/stores/appStore';

const pages = appStore.leadImgs.map((picture, index) => ({ key: String(index), picture }));

/** The guide pages of the first run. A tap on the last one enters the app. */
export default function Lead() {
  const [index, setIndex] = useState(0);
  return (
    <TabView
      navigationState={{ index, routes: pages }}
      onIndexChange={setIndex}
      renderTabBar={() => null}
      lazy={false}
      overScrollMode="never"
      initialLayout={Diment.size}
      renderScene={({ route }) => {
        const isLast = route.key === pages.at(-1)?.key;
        return (
          <Touchable
            containerStyle={styles.page}
            disabled={!isLast}
            onPress={navigationService.resetDefault}
            accessibilityRole={isLast ? 'button' : 'image'}
            accessibilityLabel={isLast ? '进入首页' : `引导图${Number(route.key) + 1}`}
          >
            <Image source={route.picture} style={styles.picture} />
          </Touchable>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, picture: { width: '100%', height: '100%' } });
