import { hostControl } from '~/host/control';
import type { CaptureView } from './types';

async function dataAddress(url: string): Promise<string> {
  if (url.startsWith('data:')) return url;
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`${reply.status} ${url}`);
  const blob = await reply.blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

const bare = (family: string) => family.trim().replace(/["']/g, '');

/** The page's style rules. Of its fonts only those of the given families, which are loaded into the text. */
async function pageStyles(families: Set<string>) {
  const rules = [...document.styleSheets].flatMap(sheet => [...sheet.cssRules]);
  const texts = rules.map(async rule => {
    if (!(rule instanceof CSSFontFaceRule)) return rule.cssText;
    const family = rule.style.getPropertyValue('font-family');
    const url = /url\(["']?([^"')]+)/.exec(rule.style.getPropertyValue('src'))?.[1];
    return url && families.has(bare(family)) ? `@font-face{font-family:${family};src:url(${await dataAddress(url)})}` : '';
  });
  return (await Promise.all(texts)).join('\n');
}

/** A copy that looks the same outside the page: it brings its pictures and styles along. */
async function standalone(original: HTMLElement) {
  const copy = original.cloneNode(true) as HTMLElement;
  // By it the browser picks the font for Chinese characters.
  copy.lang = document.documentElement.lang;
  const copiedPictures = copy.querySelectorAll('img');
  const loading = [...original.querySelectorAll('img')].map(async (picture, place) => {
    const twin = copiedPictures[place] as HTMLImageElement;
    twin.removeAttribute('srcset');
    twin.src = await dataAddress(picture.currentSrc || picture.src);
  });
  const families = [...original.querySelectorAll('*')].flatMap(element => getComputedStyle(element).fontFamily.split(',').map(bare));
  const style = document.createElement('style');
  [style.textContent] = await Promise.all([pageStyles(new Set(families)), ...loading]);
  copy.prepend(style);
  return copy;
}

/** Pixels to a layout unit on most phones. */
const phoneScale = 3;

export const captureView: CaptureView = async (view, options) => {
  const answer = hostControl.call<string | undefined>('capture.captureView', [options], undefined);
  if (answer !== undefined || typeof document === 'undefined') return answer ?? 'data:image/jpeg;base64,';

  const { isSharp, quality } = options;
  const scale = isSharp ? phoneScale : 1;
  const width = Math.round(options.width * scale);
  const height = Math.round(options.height * scale);
  // The browser itself draws the copy, as a picture, so that it looks just as on the page.
  const element = view as unknown as HTMLElement;
  const { offsetWidth, offsetHeight } = element;
  const page = new XMLSerializer().serializeToString(await standalone(element));
  const picture = new Image();
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${offsetWidth} ${offsetHeight}" preserveAspectRatio="none"><foreignObject width="100%" height="100%">${page}</foreignObject></svg>`,
  )}`;
  await picture.decode();

  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  canvas.getContext('2d')?.drawImage(picture, 0, 0, width, height);
  const blob = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', quality));
  if (!blob) throw new Error('The browser could not write the picture');
  // Object addresses have no extension, which callers look at: a name stands behind "#".
  return `${URL.createObjectURL(blob)}#picture.jpg`;
};
