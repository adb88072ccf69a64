import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';

/** Opens screens, by their titles. */
export const RouteList = ({ pages }: { pages: Record<string, RouteName> }) => (
  <View>
    {Object.entries(pages).map(([title, route]) => (
      <ListItem key={route} title={title} onPress={() => navigationService.goToRoute(route)} />
    ))}
  </View>
);
