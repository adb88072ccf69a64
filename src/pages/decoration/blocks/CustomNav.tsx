import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import type { BlockProps } from './blockTypes';
import { LinkImage } from './LinkImage';

/** A white page header with a title and up to two link icons. */
export function CustomNav({ config: [head, ...icons] }: BlockProps) {
  // On a bottom tab there is nothing to go back to.
  const canGoBack = useContext(NavigationContext)?.canGoBack() ?? false;
  return (
    <Header
      safe
      title={head?.config.title as string | undefined}
      containerStyle={styles.bar}
      leftComponent={canGoBack ? undefined : null}
      // biome-ignore lint/suspicious/noArrayIndexKey: an icon is known by its place
      rightComponent={icons.slice(0, 2).map(({ config }, index) => <LinkImage key={index} info={config} style={styles.icon} />)}
    />
  );
}

const styles = StyleSheet.create(
  px2dp({
    bar: { backgroundColor: colors.elbg },
    icon: { width: 52, height: 52, marginLeft: 10 },
  }),
);
