/*
 * Serves as both the index of the gallery and the page of a single section, depending on the
 * `section` param. The index pushes this same route again with a key, so going back from a section
 * returns to the list.
 */
import { type ComponentType, lazy, Suspense } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import type { DevParams } from '../routes';
import { sections } from './sections';

/**
 * The lazy components are made once, outside the render. Made inside it, they would be new types
 * each time, and React would remount the section and lose its state.
 */
const parts: Record<string, ComponentType> = Object.fromEntries(sections.map(({ key, load }) => [key, lazy(load)]));

/** Every control of the kit with its variants, by section. */
export default function Gallery({ navigation, route }: ScreenProps<DevParams, 'gallery'>) {
  // A missing or unknown key finds nothing, and the index is shown.
  const section = sections.find(({ key }) => key === route.params?.section);
  const Part = section && parts[section.key];
  const content = Part ? (
    <Suspense fallback={<LoadingView />}>
      <Part />
    </Suspense>
  ) : (
    sections.map(({ key, title }) => <ListItem key={key} title={title} onPress={() => navigation.push('gallery', { section: key })} />)
  );
  return (
    <SafeAreaView>
      <Header title={section?.title ?? '组件展示'} />
      {section?.fills ? (
        content
      ) : (
        <ScrollView contentContainerStyle={styles.content} testID="gallery">
          {content}
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ content: { backgroundColor: colors.viewBackgroundColor, paddingBottom: 40 } });
