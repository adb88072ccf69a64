import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { navigationService } from '~/core/navigationService';

/** Opens screens, by their titles. */
export const RouteList = ({ pages }: { pages: Record<string, string> }) => (
  <View>
    {Object.entries(pages).map(([title, route]) => (
      <ListItem key={route} title={title} onPress={() => navigationService.goToRoute(route)} />
    ))}
  </View>
);
