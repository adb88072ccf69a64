import type { SharePicture } from './sharePictures';
import type { ProductSymbol } from './symbols';

/** `{origin}` becomes the address of the answering server when the reply is sent. */
const storage = (path: string) => `{origin}/storage/${path}.svg`;
/** For pictures without texts, of which a page shows many. */
const stored = (path: string) => `{origin}/storage/${path}.png`;

/** Addresses of the drawn sample pictures. `icon` and `name` are names of Lucide icons. */
export const picture = {
  goods: (symbol: ProductSymbol, variant = 1) => stored(`goods/${symbol}-${variant}`),
  banner: (id: number) => storage(`banner/${id}`),
  /** A low slide. */
  strip: (id: number) => storage(`strip/${id}`),
  /** A tile of a picture box: its height and its place among the columns. */
  box: (id: number, height = 200, column = 1, columns = 2) => storage(`box/${id}-${height}-${column}of${columns}`),
  category: (id: number) => stored(`category/${id}`),
  /** A round button that floats over a page. */
  floating: (icon: 'headset' | 'share-2') => storage(`floating/${icon}`),
  avatar: (id: number) => stored(`avatar/${id}`),
  shop: (id: number) => storage(`shop/${id}`),
  /** The cover of a live room. */
  live: (id: number) => storage(`live/${id}`),
  /** The cover of a content of the business school. */
  lesson: (id: number) => storage(`lesson/${id}`),
  /** A local shop's by its number; others show an icon. */
  logo: (id: number, icon = '') => storage(`logo/${icon && `${icon}-`}${id}`),
  tab: (icon: string, on: boolean) => stored(`tab/${icon}-${on ? 'on' : 'off'}`),
  /** A round entry icon in one of eight colours. */
  entry: (icon: string, colour: number) => stored(`entry/${icon}-${colour}`),
  /** A white line icon for the coloured head of a page. */
  head: (icon: string) => stored(`head/${icon}`),
  poster: (id: number) => storage(`poster/${id}`),
  invitation: (id: number) => storage(`invitation/${id}`),
  /** The server's poster of a goods, by its id. */
  goodsPoster: (id: number) => storage(`goodsPoster/${id}`),
  licence: storage('licence'),
  level: (id: number) => storage(`level/${id}`),
  /** What a level brings. */
  benefits: (id: number) => storage(`benefits/${id}`),
  /** Names the kind of shop that a user runs. */
  shopTag: (kind: 'mall' | 'local') => storage(`shopTag/${kind}`),
  upgradeBanner: storage('upgradeBanner/1'),
  /** The operator's parts of posters and mini-program cards. */
  share: (name: SharePicture) => storage(`share/${name}`),
  /** A short film without sound. */
  film: '{origin}/storage/film.webm',
  /** A minute of film, and of sound alone. */
  longFilm: '{origin}/storage/longFilm.webm',
  sound: '{origin}/storage/sound.mp3',
  code: (id: number) => storage(`code/${id}`),
};
