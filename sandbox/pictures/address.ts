export type PictureKind = 'goods' | 'banner' | 'avatar' | 'shop' | 'tab' | 'icon' | 'poster' | 'brand';

/** `{origin}` becomes the address of the answering server when the reply is sent. */
export const picture = (kind: PictureKind, id: number | string) => `{origin}/storage/${kind}/${id}.svg`;
