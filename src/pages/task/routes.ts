/*
 * Maps the names of the task screens to functions that import their modules, so a screen's code is
 * loaded when its `load` is called and not when this map is read. Two smaller maps are spread into
 * the exported one, where a repeated name would silently replace the earlier entry. `satisfies`
 * checks the entries while keeping the exact names in the map's type.
 */
import type { RouteEntry } from '~/core/routeTypes';

/**
 * Shared by two routes, which differ only in the `kind` that the screen starts with.
 */
const demandList = () => import('./demand/DemandListScreen');

/** The tasks that merchants publish and pay. */
const DemandRouteMap = {
  DemandList: { load: demandList, initialParams: { kind: 'own' } },
  PlatformDemandList: { load: demandList, initialParams: { kind: 'platform' } },
  DemandPayment: { load: () => import('./demand/DemandPayment'), options: { gestureEnabled: false } },
  DemandDetail: { load: () => import('./demand/DemandDetail') },
  DemandPush: { load: () => import('./demand/DemandPush'), options: { gestureEnabled: false } },
  DemandSuccess: { load: () => import('./demand/DemandSuccess') },
  DemandForm: { load: () => import('./demand/DemandForm') },
  ShopInvoicing: { load: () => import('./demand/ShopInvoicing') },
} satisfies Record<string, RouteEntry>;

/** Taking tasks. */
const TaskSquareRouteMap = {
  PullTask: { load: () => import('./promotion/PullTask') },
  TaskRule: { load: () => import('./promotion/TaskRule') },
  TaskSquare: { load: () => import('./square/TaskSquare') },
} satisfies Record<string, RouteEntry>;

/** Sign-in, points and promotion tasks. */
export const TaskRouteMap = {
  ...DemandRouteMap,
  ...TaskSquareRouteMap,
  DayOfTaskPage: { load: () => import('./TaskHome') },
  TaskPage: { load: () => import('./TaskPage') },
  MyTask: { load: () => import('./records/MyTask') },
  PromoteEnvelope: { load: () => import('./records/PromoteEnvelope') },
} satisfies Record<string, RouteEntry>;
