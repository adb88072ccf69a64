/*
 * Runs `uploadPhotos` on three photos of which the second is refused. The mocked form is just the
 * filename, which lets the upload stub choose an outcome for each photo, and `a` is delayed so
 * that order can't come from timing.
 */
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { makerEnterApi } from './enterApi';
import { uploadPhotos } from './uploadPhotos';

jest.mock('~/http/uploadForm', () => ({ pictureForm: async ({ filename }: { filename: string }) => filename }));

test('a refused photo is told and left out; the others keep their order', async () => {
  const told = jest.spyOn(Toast, 'errorHandle').mockImplementation();
  const refusal = { message: '图片过大' };
  jest.spyOn(makerEnterApi, 'uploadImage').mockImplementation(async form => {
    const name = String(form);
    if (name === 'b') throw refusal;
    if (name === 'a') await new Promise(resolve => setTimeout(resolve, 5));
    return `https://pictures.example/${name}`;
  });
  const photos = ['a', 'b', 'c'].map(filename => ({ path: `/${filename}.jpg`, filename }));
  expect(await uploadPhotos(photos)).toEqual(['https://pictures.example/a', 'https://pictures.example/c']);
  expect(told.mock.calls).toEqual([[refusal]]);
  // Sorted because removals follow the end of each upload; the refused photo's copy goes too.
  expect(hostControl.callsTo('files.remove').flat().sort()).toEqual(['/a.jpg', '/b.jpg', '/c.jpg']);
});
