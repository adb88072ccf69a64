import type { ProductSymbol } from './symbols';

/** `{origin}` becomes the address of the answering server when the reply is sent. */
const storage = (path: string) => `{origin}/storage/${path}.svg`;

/** Addresses of the drawn sample pictures. `icon` and `name` are names of Lucide icons. */
export const picture = {
  goods: (symbol: ProductSymbol, variant = 1) => storage(`goods/${symbol}-${variant}`),
  banner: (id: number) => storage(`banner/${id}`),
  box: (id: number) => storage(`box/${id}`),
  avatar: (id: number) => storage(`avatar/${id}`),
  shop: (id: number) => storage(`shop/${id}`),
  logo: (id: number) => storage(`logo/${id}`),
  tab: (icon: string, on: boolean) => storage(`tab/${icon}-${on ? 'on' : 'off'}`),
  /** A round entry icon in one of eight colours. */
  entry: (icon: string, colour: number) => storage(`entry/${icon}-${colour}`),
  /** A white line icon for the coloured head of a page. */
  head: (icon: string) => storage(`head/${icon}`),
  poster: (id: number) => storage(`poster/${id}`),
  level: (id: number) => storage(`level/${id}`),
  code: (id: number) => storage(`code/${id}`),
};
