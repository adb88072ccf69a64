import { settings } from '~/config/settings';
import type { RouteEntry } from '~/core/routeTypes';

/**
 * Routes that links and services already name while their feature isn't built, with their titles. Against the sandbox
 * server they show a plain page; elsewhere a link to them does nothing. A feature's own route replaces its entry here.
 */
const titles = {
  template: '模板页',
};

type Placeholders = Record<keyof typeof titles, RouteEntry>;

export const placeholderRoutes = (
  settings.sandbox
    ? Object.fromEntries(
        Object.entries(titles).map(([name, title]) => [
          name,
          { load: () => import('~/pages/dev/PlaceholderPage'), initialParams: { pageTitle: title } },
        ]),
      )
    : {}
) as Placeholders;
