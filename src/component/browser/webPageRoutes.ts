import type { RouteEntry } from '~/core/routeTypes';

interface FixedPage {
  title: string;
  link: string;
}

/** The in-app browser for a shopping platform's channel, on a fixed page or on the caller's. */
export const channelRoute = (page?: FixedPage): RouteEntry => ({ load: () => import('./ChannelView'), initialParams: page });

/** The in-app browser for any other page. */
export const linkedRoute = (page?: FixedPage): RouteEntry => ({
  load: async () => ({ default: (await import('./ChannelView')).LinkedView }),
  initialParams: page,
});
