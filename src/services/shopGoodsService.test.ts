/*
 * Checks how the merchant goods service reads goods and uploads files, using spied client methods
 * that hand out one queued answer per call. Goods must come back normalised without losing unknown
 * fields, and an upload must end in an address or a rejection.
 */
import { shopApiClient } from '~/http/shopApiClient';
import { shopGoodsService } from './shopGoodsService';

// No picture is read here, but the service appends a category to the form, so the stub must return
// a real FormData.
jest.mock('~/http/uploadForm', () => ({ pictureForm: async () => new FormData() }));

const get = jest.spyOn(shopApiClient, 'get');

test('goods keep all that the server sent; codes become numbers and specs have all their fields', async () => {
  // Stock 0 is a value and has to survive; only absent fields are filled with empty texts.
  const spec = { id: '7', stock: 0, spec_info: [{ spec_text: '口味', spec_value: '原味' }] };
  get.mockResolvedValueOnce({
    id: 1,
    type: '2',
    spec_type: '2',
    is_promotion: 1,
    of_later: 'x',
    spec_list: [{ name: '原味', children: [spec] }],
  });
  // spec_type '2' must be a number before the specs are read, or the groups would be treated as
  // single specs.
  const goods = await shopGoodsService.getGoodsDetail({ id: 1 });
  expect(goods).toMatchObject({ type: 2, spec_type: 2, is_promotion: true, of_later: 'x', image_list: [] });
  expect(goods.spec_list).toEqual([
    { name: '原味', children: [{ ...spec, id: 7, price: '', sales_price: '', warn_stock: '', scale: '' }] },
  ]);
});

test('an upload without an address has failed, and films have the time that they need', async () => {
  // Answers are used up in order: the image gets the address, the film the empty list, which has
  // no upload_url.
  const send = jest.spyOn(shopApiClient, 'postfile').mockResolvedValueOnce({ upload_url: 'a.jpg' }).mockResolvedValueOnce([]);
  await expect(shopGoodsService.uploadImage({ path: 'a' })).resolves.toBe('a.jpg');
  await expect(shopGoodsService.uploadVideo({ path: 'b' })).rejects.toEqual({ message: '服务器异常' });
  // Five minutes, 5 × 60,000 ms; the image upload passes no timeout of its own.
  expect(send).toHaveBeenLastCalledWith('/api/common/upload-video', expect.anything(), { timeout: 300_000 });
});
