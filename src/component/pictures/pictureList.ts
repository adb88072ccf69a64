import { fromJson, listOf } from '~/utils/replies';

/** The pictures of a review or an after-sale request: sent as a list or as its JSON text, at times with empty or "add" entries. */
export const pictureList = (images: unknown) =>
  listOf(fromJson(images)).filter((picture): picture is string => typeof picture === 'string' && picture !== '' && picture !== 'add');
