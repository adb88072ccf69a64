import type { ComponentType } from 'react';

/** The parts of the gallery; each loads when it is opened. One that `fills` the page scrolls by itself. */
export const sections: { key: string; title: string; load: () => Promise<{ default: ComponentType }>; fills?: boolean }[] = [
  { key: 'links', title: '跳转与会话', load: () => import('./links') },
  { key: 'linkedPages', title: '仅由链接打开的页面', load: () => import('./linkedPages') },
  { key: 'baseKit', title: '基础组件', load: () => import('./baseKit') },
  { key: 'blocks', title: '页面模块', load: () => import('~/pages/decoration/BlockShowcase') },
  { key: 'overlays', title: '弹层与提示', load: () => import('./overlays') },
  { key: 'prompts', title: '网页与提醒', load: () => import('./prompts') },
  { key: 'merchantKit', title: '商家组件', load: () => import('./merchantKit') },
  { key: 'backOffice', title: '商家后台', load: () => import('./backOffice') },
  { key: 'signIn', title: '登录组件', load: () => import('./signIn') },
  { key: 'pictures', title: '图片与图标', load: () => import('./pictures') },
  { key: 'photos', title: '照片', load: () => import('./photos') },
  { key: 'localLife', title: '本地生活', load: () => import('./localLife') },
  { key: 'localGoods', title: '本地商品', load: () => import('./localGoods') },
  { key: 'goods', title: '商品列表', load: () => import('./goodsLists'), fills: true },
  { key: 'goodsCells', title: '商品卡片', load: () => import('./goodsCells'), fills: true },
  { key: 'pagedList', title: '分页列表', load: () => import('./pagedList'), fills: true },
  { key: 'mallGoods', title: '商城商品', load: () => import('./mallGoods') },
  { key: 'mallCheckout', title: '商城下单', load: () => import('./mallCheckout') },
  { key: 'income', title: '收益与提现', load: () => import('./income') },
  { key: 'demandTasks', title: '需求任务', load: () => import('./demandTasks') },
  { key: 'tasks', title: '任务', load: () => import('./tasks') },
  { key: 'share', title: '分享', load: () => import('./share') },
];
