import type { Routes } from '../call';

export const areaRoutes: Routes = {
  open: {
    'GET /area/city-info': () => [{ id: 430100, name: '长沙市' }],
    'GET /area/zone-list': () => [{ id: 430102, name: '芙蓉区' }],
    'GET /o2o/search/index': () => ({ list: [], credit_name: '禾珠', page: {} }),
    'GET /tbk/search/hot-words': () => ['春茶'],
  },
};
