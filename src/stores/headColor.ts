import type { DecorationProp, HeadColor, TabPageConfig } from './appTypes';

const mainBannerId = '10';

/** A missing colour is white. */
function gradient(prop?: DecorationProp): HeadColor['colors'][number] {
  const { colorA, colorB, colorC } = (prop?.config?.data ?? {}) as { colorA?: string; colorB?: string; colorC?: string };
  return [colorA || '#fff', colorB || '#fff', colorC || '#fff'];
}

/** A banner slide is coloured only when the server gives it all three colours. */
function slideGradient(prop: DecorationProp) {
  const { colorA, colorB, colorC } = (prop.config.data ?? {}) as { colorA?: string; colorB?: string; colorC?: string };
  return colorA && colorB && colorC ? gradient(prop) : gradient();
}

const statusBar = (prop: DecorationProp) => (prop.config.status_bar as string) || 'black';

/** The header colours of a tab page: those of its main banner, else of its head component. */
export function buildHeadColor({ headComponent, bodyComponent }: Pick<TabPageConfig, 'headComponent' | 'bodyComponent'>): HeadColor {
  const banner = bodyComponent.find(component => component.componentId === mainBannerId);
  const slides = banner?.componentProps.filter(prop => prop.type !== 'height') ?? [];
  const heights = banner?.componentProps.filter(prop => prop.type === 'height') ?? [];
  return {
    colors: slides.length > 0 ? slides.map(slideGradient) : [gradient(headComponent[0]?.componentProps[0])],
    // The slides come first, so that a slide's number finds its own entry.
    status_bar: banner ? [...slides, ...heights].map(statusBar) : ['black'],
    index: 0,
    headerHeight: (heights.at(-1)?.config.height as string) || '300',
    bannerColor: slides.length > 0,
  };
}
