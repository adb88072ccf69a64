/** The picture that the object storage takes of a video at its third second, of this size in pixels. */
export const videoSnapshot = (address: string, width: number, height: number) =>
  `${address}?x-oss-process=video/snapshot,t_3000,f_jpg,w_${width},h_${height}`;
