import type { ImageSource } from 'expo-image';

/** An address, a record with one, or one of the app's own pictures. */
export type PictureSource = string | ImageSource | number | null;

// A port number after a host name is no scheme: "host:8080/a.png".
const hasScheme = /^[a-z][a-z\d+.-]*:(?!\d)/i;
const ownPath = /^\/(?!\/)/;

/** The servers send addresses with and without "https:". Files, captures and camera photos have schemes of their own. */
export function pictureSource(source: PictureSource | undefined): ImageSource | number | undefined {
  if (!source) return undefined;
  if (typeof source !== 'string') return source;
  return { uri: source.includes('http') || hasScheme.test(source) ? source : `https:${source}` };
}

/** Whether the box shows its grey ground: there is no web address that a picture could come from. */
export function isPlaceholder(source: PictureSource | undefined) {
  if (source == null) return true;
  if (typeof source === 'string') return !source.includes('http');
  // In a browser the app's own pictures are records too, with a path on the app's server.
  return typeof source === 'object' && 'uri' in source && !source.uri?.includes('http') && !ownPath.test(source.uri ?? '');
}
