/*
 * Drives EnterFormStore, the form of an applicant, with mocked files, upload and submit calls.
 * Pictures go through a check of type and size before they are uploaded, and the answer lands in
 * the form only while it is still the same one. Regions and saved applications are tested in both
 * directions: what is read from the server has to come out again in the shape in which it is sent.
 */
import { Toast } from '~/feedback/Toast';
import { files } from '~/host/files';
import { makerEnterApi } from '~/services/enterApi';
import { EnterFormStore } from './enterFormStore';

jest.mock('~/feedback/Toast', () => ({ Toast: { errorHandle: jest.fn() } }));
jest.mock('~/host/files', () => ({
  files: { fileSize: jest.fn(), formFile: jest.fn(async () => new Blob(['picture'])), remove: jest.fn(async () => {}) },
}));
jest.mock('~/services/enterApi', () => ({
  makerEnterApi: { uploadImage: jest.fn(), submitPer: jest.fn(), submitCom: jest.fn() },
}));
const api = makerEnterApi as jest.Mocked<typeof makerEnterApi>;
const fileSize = files.fileSize as jest.Mock;

let form: EnterFormStore;
beforeEach(() => {
  // This forgets the recorded calls but not the answers given to the mocks, so the file size that
  // the picture cases change is set anew below.
  jest.clearAllMocks();
  fileSize.mockResolvedValue(1_000_000);
  form = new EnterFormStore();
});

describe('a picture', () => {
  // The limit itself still passes: 6,000,000 bytes are accepted and 6,000,001 are not. The type is
  // what follows the last dot, and capital letters are refused. A refused picture sets imgError
  // and is never uploaded.
  it.each([
    ['a jpeg', '/photo.1.jpeg', 6_000_000, true],
    ['capital letters', '/photo.JPG', 1000, false],
    ['no type', '/photo', 1000, false],
    ['more than 6 MB', '/photo.jpg', 6_000_001, false],
  ])('with %s', async (_, path, size, accepted) => {
    fileSize.mockResolvedValue(size);
    api.uploadImage.mockResolvedValue('https://pictures.example/1.jpg');
    await form.imgChange('idCardz', { path });
    expect(form).toMatchObject({ idCardz: accepted ? 'https://pictures.example/1.jpg' : '', imgError: !accepted, isLodading: false });
    expect(api.uploadImage).toHaveBeenCalledTimes(accepted ? 1 : 0);
  });

  it('keeps its place when the upload of another fails', async () => {
    form.licenseImg = 'old';
    api.uploadImage.mockRejectedValue({ message: '网络不佳，请稍后再试' });
    await form.imgChange('licenseImg', { path: '/photo.png' });
    expect(form).toMatchObject({ licenseImg: 'old', isLodading: false });
    expect(Toast.errorHandle).toHaveBeenCalledWith({ message: '网络不佳，请稍后再试' });
  });

  it('belongs to the form that it was taken for', async () => {
    // Will hold the resolver of the upload, so that the test can let the answer come after the
    // form was emptied.
    let finish = (_: string) => {};
    api.uploadImage.mockReturnValue(
      new Promise(done => {
        finish = done;
      }),
    );
    const upload = form.imgChange('idCardz', { path: '/photo.png' });
    // Lets the promises that imgChange awaits ahead of the upload settle before the form is
    // emptied.
    await new Promise(process.nextTick);
    form.empty();
    finish('of the last applicant');
    await upload;
    expect(form).toMatchObject({ idCardz: '', isLodading: false });
    // The picture file is removed although its answer no longer counts.
    expect(files.remove).toHaveBeenCalledWith('/photo.png');
  });

  it('joins the industry licences until there are nine', async () => {
    api.uploadImage.mockResolvedValue('new');
    form.industryRelated = Array(8).fill('old');
    // The field name is empty here because "industry" sends the picture to the list of licences.
    await form.imgChange('', { path: '/photo.png' }, 'industry');
    expect(form.getIndustry.map(({ url }) => url)).toEqual([...Array(8).fill('old'), 'new']);
    form.deleteIndustry(0);
    // Nine licences fill the grid. With one deleted, an empty cell stands at the end again to take
    // the next picture.
    expect(form.getIndustry.at(-1)).toEqual({ url: '', key: '', type: 'industry' });
  });
});

describe('the region', () => {
  // The levels tell what the third and fourth ids are. In "1-2-4" the third id is a street, so the
  // district is written as the city id with "-0". In "1-2-3-3" the fourth place is no street, so
  // street_id is the number 0.
  it.each([
    ['district and street', '430000-430100-430104-430104001', '1-2-3-4', '430104', '430104001'],
    ['a district without streets', '430000-430100-430104-0', '1-2-3-3', '430104', 0],
    ['a city without districts', '440000-441900-441900003', '1-2-4', '441900-0', '441900003'],
  ])('is sent for %s', (_, code, level, district_id, street_id) => {
    form.addressChange('', code, level);
    form.submitPer();
    form.submitCom();
    for (const submit of [api.submitPer, api.submitCom]) expect(submit).toHaveBeenCalledWith(expect.objectContaining({ district_id }));
    expect(form.otoApplication()).toMatchObject({ district_id, street_id, shop_id: '' });

    // And again from the saved application.
    const { province_id, city_id } = form.otoApplication();
    // Reading the sent ids back has to give the same region for both subjects; the street is
    // compared for "oto" alone.
    for (const subject of ['oto', 'zy']) {
      form.initComdata({ id_card: '1', province_id, city_id, district_id, street_id }, subject);
      expect(form.otoApplication()).toMatchObject({ province_id, city_id, district_id, ...(subject === 'oto' && { street_id }) });
    }
  });

  // Missing names of district and street are filled with placeholders, and a missing street id
  // becomes 0. Without any names the label stays empty although the ids are known. An empty
  // application must leave the code empty too, where joining its missing ids would give "---0".
  it.each([
    [
      'two names',
      { addressInfo: '湖南省-长沙市', province_id: 43, city_id: 4301, district_id: 430104 },
      '湖南省-长沙市-暂无区县-暂无街道',
      '43-4301-430104-0',
    ],
    ['no names', { province_id: 43, city_id: 4301, district_id: 430104, street_id: 7 }, '', '43-4301-430104-7'],
    ['nothing', {}, '', ''],
  ])('is read from a saved application with %s', (_, info, label, code) => {
    form.initComdata(info, 'oto');
    expect(form.address).toMatchObject({ label, code });
  });
});

// Neither a missing application, an empty one nor one full of nulls may replace a starting value,
// so the whole form is compared as JSON.
it('stays empty for a first-time applicant', () => {
  const untouched = JSON.stringify(form);
  for (const subject of ['zy', 'oto']) {
    form.initComdata(null, subject);
    form.initComdata({}, subject);
    form.initComdata(JSON.parse('{"name":null,"longitude":null,"certificate_type":null,"related_license":null}'), subject);
  }
  expect(JSON.stringify(form)).toBe(untouched);
});

it('shows a rejected local-life application again and sends it back', () => {
  const saved = {
    business_license: 'licence',
    legal_person: '王芳',
    id_card_positive: 'front',
    id_card_reverse: 'back',
    id_card_hold: 'held',
    auth_photo: 'letter',
    address: '麓山南路1号',
    name: '茶馆',
    parent_category_id: 3,
    parent_cate_name: '美食',
    category_id: 31,
    cate_name: '茶饮',
    longitude_address: '岳麓山',
    longitude: 112.9,
    latitude: 28.2,
    province_id: 430000,
    city_id: 430100,
    district_id: 430104,
    certificate_type: 2,
    related_license: '["permit"]',
  };
  form.initComdata(saved, 'oto');
  // The two category names are only shown, so they are taken out of what is expected to be sent.
  // The ids come back as text because the region keeps them joined in one code, and the licences
  // come back as a list instead of JSON text.
  const { parent_cate_name, cate_name, ...sent } = saved;
  expect(form.storeCategory).toMatchObject({ label: parent_cate_name, code: 3 });
  expect(form.storeCategory_2.label).toBe(cate_name);
  expect(form.otoApplication(9)).toEqual({
    ...sent,
    related_license: ['permit'],
    province_id: '430000',
    city_id: '430100',
    district_id: '430104',
    street_id: 0,
    shop_id: 9,
  });

  // clearData keeps the industry licences and takes the certificate type from 2 to 1; empty then
  // removes the licences and sets the type to 0.
  form.clearData();
  expect(form).toMatchObject({ licenseImg: '', shopName: { value: '' }, industryRelated: ['permit'], certificateType: 1 });
  form.empty();
  expect(form).toMatchObject({ industryRelated: [], certificateType: 0 });
});

// The mark is set on leaving the field, not while typing, and leaving it with a value takes the
// mark away.
it('marks a text field that the user leaves empty until it is entered again', () => {
  form.onBlur('shopName');
  expect(form.shopName).toEqual({ value: '', empty: true, autoFouces: false });
  form.onPress('shopName');
  form.onChange('shopName', '茶馆');
  form.onBlur('shopName');
  expect(form.shopName).toEqual({ value: '茶馆', empty: false, autoFouces: false });
});
