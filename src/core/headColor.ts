import type { DecorationProp, HeadColor, TabPageConfig } from './appTypes';

type Gradient = HeadColor['colors'][number];

const mainBannerId = '10';
const white: Gradient = ['#fff', '#fff', '#fff'];

function coloursOf(prop?: DecorationProp) {
  const { colorA, colorB, colorC } = (prop?.config?.data ?? {}) as Record<string, string | undefined>;
  return [colorA, colorB, colorC];
}

/** A head component may lack some colours or all; each missing one is white. */
const headGradient = (prop?: DecorationProp) => coloursOf(prop).map(colour => colour || '#fff') as Gradient;

/** A banner slide has all three colours or none. */
function slideGradient(prop: DecorationProp) {
  const colours = coloursOf(prop);
  return colours.every(Boolean) ? (colours as Gradient) : white;
}

const statusBar = (prop: DecorationProp) => (prop.config.status_bar as string) || 'black';

/** The header colours of a tab page: those of its main banner, else of its head component. */
export function buildHeadColor({ headComponent, bodyComponent }: Pick<TabPageConfig, 'headComponent' | 'bodyComponent'>): HeadColor {
  const banner = bodyComponent.find(component => component.componentId === mainBannerId);
  const slides = banner?.componentProps.filter(prop => prop.type !== 'height') ?? [];
  const heights = banner?.componentProps.filter(prop => prop.type === 'height') ?? [];
  return {
    colors: slides.length > 0 ? slides.map(slideGradient) : [headGradient(headComponent[0]?.componentProps[0])],
    // The slides come first, so that a slide's number finds its own entry.
    status_bar: banner ? [...slides, ...heights].map(statusBar) : ['black'],
    index: 0,
    headerHeight: (heights.at(-1)?.config.height as string) || '300',
    bannerColor: slides.length > 0,
  };
}
