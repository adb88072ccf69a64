const enoughBytes = 1_000_000;
const shortSide = 1440;

export const jpegQuality = 0.8;

/** What the user reads when a picked photo can't be read. */
export const unreadable = { message: '图片获取失败，请重试' };
export const unreadableVideo = { message: '视频获取失败，请重试' };

/** Servers take these two types and tell them by the extension, in small letters. */
export const isReady = (name: string, bytes: number) => bytes <= enoughBytes && /\.(jpe?g|png)$/.test(name);

/** For storages that take any size, and whose callers write the extension anew. */
export const isPicture = (name: string) => /\.(jpe?g|png)$/i.test(name);

/** Only the short side is limited, so that long screenshots stay readable. */
export const shrinkFactor = ({ width, height }: { width: number; height: number }) => Math.min(1, shortSide / Math.min(width, height));

export const asJpegName = (name: string) => `${name.replace(/\.[^.]*$/, '')}.jpg`;
