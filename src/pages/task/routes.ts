import type { RouteEntry } from '~/core/routeTypes';

const demandList = () => import('./demand/DemandListScreen');

/** The tasks that merchants publish and pay. */
const DemandRouteMap: Record<string, RouteEntry> = {
  DemandList: { load: demandList, initialParams: { kind: 'own' } },
  PlatformDemandList: { load: demandList, initialParams: { kind: 'platform' } },
  DemandPayment: { load: () => import('./demand/DemandPayment'), options: { gestureEnabled: false } },
  DemandDetail: { load: () => import('./demand/DemandDetail') },
  DemandPush: { load: () => import('./demand/DemandPush'), options: { gestureEnabled: false } },
  DemandSuccess: { load: () => import('./demand/DemandSuccess') },
  DemandForm: { load: () => import('./demand/DemandForm') },
  ShopInvoicing: { load: () => import('./demand/ShopInvoicing') },
};

/** Taking tasks. */
const TaskSquareRouteMap: Record<string, RouteEntry> = {
  PullTask: { load: () => import('./promotion/PullTask') },
  TaskRule: { load: () => import('./promotion/TaskRule') },
  TaskSquare: { load: () => import('./square/TaskSquare') },
};

/** Sign-in, points and promotion tasks. */
export const TaskRouteMap: Record<string, RouteEntry> = {
  ...DemandRouteMap,
  ...TaskSquareRouteMap,
  DayOfTaskPage: { load: () => import('./TaskHome') },
  TaskPage: { load: () => import('./TaskPage') },
  MyTask: { load: () => import('./records/MyTask') },
  PromoteEnvelope: { load: () => import('./records/PromoteEnvelope') },
};
