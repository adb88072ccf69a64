import { files } from '~/host/files';

/** A multipart form with one picture. */
export async function pictureForm({ path, filename }: { path: string; filename?: string }, field = 'image') {
  const form = new FormData();
  form.append(field, await files.formFile(path, filename || 'image.jpg', 'multipart/form-data'));
  return form;
}

/** The form of an `uploadImage` call. */
export async function imageForm(path: string) {
  const form = await pictureForm({ path });
  form.append('type', 'vezediri');
  return form;
}
