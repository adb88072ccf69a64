import { files } from '~/host/files';

/** The form of an `uploadImage` call. */
export async function imageForm(path: string) {
  const form = new FormData();
  form.append('image', await files.formFile(path, 'image.jpg', 'multipart/form-data'));
  form.append('type', 'vezediri');
  return form;
}
