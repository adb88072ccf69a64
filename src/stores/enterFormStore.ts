/*
 * Holds what is typed, picked or photographed in the merchant sign-up and turns it into requests
 * for two kinds of shop. A saved application comes in through initComdata, single fields are then
 * changed one by one, and submitPer, submitCom or otoApplication read the result back out.
 * Pictures take a longer path: imgChange checks the file, uploads it and stores only the resulting
 * url. A round number ties an upload to the form it was started for, so a form emptied meanwhile
 * does not receive its result.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { emptyAtSignIn } from '~/core/nextUser';
import { Toast } from '~/feedback/Toast';
import { files } from '~/host/files';
import { pictureForm } from '~/http/uploadForm';
import { makerEnterApi } from '~/services/enterApi';
import type { MakerApplication, OtoApplication } from '~/services/enterTypes';
import { fromJson, listOf } from '~/utils/replies';
import {
  type EnterPictureName,
  type EnterTextName,
  hasDistrict,
  noCategory,
  noPlace,
  noRegion,
  type PictureSlot,
  regionIds,
  storedRegion,
  textField,
} from './enterFormFields';

const maxIndustryPictures = 9;
/**
 * Compared exactly with whatever follows the last dot of the picture's path.
 */
const uploadTypes = ['jpg', 'png', 'jpeg'];

/** The merchant sign-up form. */
export class EnterFormStore {
  companyName = textField(true);
  companyCode = textField();
  /** Legal representative or contact. */
  perName = textField();
  idCard = textField();
  detailsAdd = textField();
  shopName = textField();

  licenseImg = '';
  /** Portrait side. */
  idCardz = '';
  /** National-emblem side. */
  idCardf = '';
  id_card_hold = '';
  /** Letter of authorisation. */
  hold_book = '';
  industryRelated: string[] = [];

  address = noRegion();
  /** The shop's place on the map. */
  localDetails = noPlace();
  storeCategory = noCategory();
  storeCategory_2 = noCategory();
  /** Who signs: 0 the legal representative, 1 a person authorised by them. */
  certificateType = 0;
  isLodading = false;
  /**
   * A signal more than a state: each refused picture flips it, so the change carries the news and
   * not the value.
   */
  imgError = false;
  /** The server has this application, though nobody could tell yet what became of it. */
  isSent = false;
  /** Goes up with each emptied form. */
  private round = 0;

  constructor() {
    // The private `round` has to be named in the type argument before it can be listed among the
    // overrides. Region, place and categories are tracked by reference, which is enough because
    // the methods here replace them whole; writing to a property inside one would notify nobody.
    // `isSent` and `round` are left out of tracking, so changing them redraws nothing.
    makeAutoObservable<this, 'round'>(
      this,
      {
        address: observableRef,
        localDetails: observableRef,
        storeCategory: observableRef,
        storeCategory_2: observableRef,
        isSent: false,
        round: false,
      },
      { autoBind: true },
    );
  }

  get getid_card_hold(): PictureSlot[] {
    return [{ url: this.id_card_hold, key: 'id_card_hold', title: '手持身份证照' }];
  }

  get get_hold_book(): PictureSlot[] {
    return [{ url: this.hold_book, key: 'hold_book', title: '授权书' }];
  }

  get licenseImgArr(): PictureSlot[] {
    return [{ url: this.licenseImg, key: 'licenseImg' }];
  }

  get idCardImg(): PictureSlot[] {
    return [
      { url: this.idCardz, key: 'idCardz', title: '身份证人像面' },
      { url: this.idCardf, key: 'idCardf', title: '身份证国徽面' },
    ];
  }

  /** Ends with an empty slot while there is room. */
  get getIndustry(): PictureSlot[] {
    // The index serves as the key, the same number deleteIndustry expects. Three pictures give
    // keys 0, 1 and 2 plus an empty slot; nine give nine slots and no empty one.
    const slots: PictureSlot[] = this.industryRelated.map((url, key) => ({ url, key, type: 'industry' }));
    return slots.length < maxIndustryPictures ? [...slots, { url: '', key: '', type: 'industry' }] : slots;
  }

  onPress(field: EnterTextName) {
    this[field].empty = false;
    this[field].autoFouces = true;
  }

  onChange(field: EnterTextName, text: string) {
    this[field].value = text;
  }

  onBlur(field: EnterTextName) {
    // Only an empty string counts as missing; a text of spaces passes. The mark stays until
    // onPress takes it away.
    if (!this[field].value) this[field].empty = true;
    this[field].autoFouces = false;
  }

  addressChange(label = '', code = '', level = '') {
    this.address = { label, code, level };
  }

  poiSelect(label = '', longitude: string | number = '', latitude: string | number = '') {
    this.localDetails = { label, longitude, latitude };
  }

  categoryChange(code: string | number, label: string, index: number) {
    this.storeCategory = { label, code, index };
  }

  categoryChange_2(code: string | number, label: string, index: number) {
    this.storeCategory_2 = { label, code, index };
  }

  idTypeChange(index: number) {
    this.certificateType = index;
  }

  /** Uploads a picture, whose file is the form's own. The kind "industry" adds it to the licence pictures, otherwise it goes into the field `key`. */
  async imgChange(key: string | number, picture: { path: string; filename?: string }, kind?: string) {
    // Remembered before the first await, since clearData may raise the number while the file is
    // measured or sent.
    const { round } = this;
    const isCurrent = () => round === this.round;
    this.isLodading = true;
    try {
      // Counted in decimal megabytes: a size of 6000000 is still accepted, 6000001 is not.
      const megabytes = (await files.fileSize(picture.path)) / 1000 / 1000;
      const extension = picture.path.split('.').pop() ?? '';
      if (megabytes > 6 || !uploadTypes.includes(extension)) {
        this.IMG_ERROR_CHANGE();
        return;
      }
      // The form data must be built and sent before the finally block removes the file it is made
      // from.
      const url = await makerEnterApi.uploadImage(await pictureForm(picture));
      // After an await the code runs outside the action that started it, so changes to observed
      // fields need an action of their own.
      runInAction(() => {
        if (!isCurrent()) return; // the papers belong to a form that was emptied
        // For industry pictures `key` is ignored and the url goes to the end. Otherwise `key` must
        // name one of the picture fields; the cast does not check it.
        if (kind === 'industry') this.industryRelated.push(url);
        else this[key as EnterPictureName] = url;
      });
    } catch (error) {
      if (isCurrent()) Toast.errorHandle(error);
    } finally {
      // A stale upload leaves the flag alone, because clearData has already reset it and a newer
      // upload may have set it again.
      runInAction(() => {
        if (isCurrent()) this.isLodading = false;
      });
      // Also reached when the picture was refused or the upload failed. The removal is not
      // awaited, and its own failure is ignored.
      void files.remove(picture.path).catch(() => {}); // nobody's papers stay on the phone
    }
  }

  deleteImg(key: EnterPictureName) {
    this[key] = '';
  }

  deleteIndustry(index: number) {
    this.industryRelated.splice(index, 1);
  }

  IMG_ERROR_CHANGE() {
    this.imgError = !this.imgError;
  }

  /** Fills the form from a saved application; a first-time applicant has none. */
  initComdata(info: MakerApplication | (OtoApplication & { addressInfo?: string }) | null | undefined, subject: string) {
    // Whatever is filled in next has not been sent yet.
    this.isSent = false;
    if (subject === 'zy') this.fillMaker((info ?? {}) as MakerApplication);
    else this.fillOto((info ?? {}) as OtoApplication & { addressInfo?: string });
  }

  private fillMaker(info: MakerApplication) {
    // The identity number decides whether there is an application at all; without one the fields
    // keep what they hold.
    if (!info.id_card) return;
    this.companyName.value = info.company_name ?? '';
    this.companyCode.value = info.credit_code ?? '';
    this.licenseImg = info.business_license ?? '';
    this.perName.value = info.contact_name ?? '';
    this.idCard.value = info.id_card;
    this.idCardz = info.id_card_img1 ?? '';
    this.idCardf = info.id_card_img2 ?? '';
    this.detailsAdd.value = info.detail_address ?? '';
    // Label, code and level must agree on the depth. With a district, three names and three ids
    // are joined by dashes under level "1-2-3"; without one, both lists are cut to two and the
    // level is "1-2".
    const depth = hasDistrict(info.district_id) ? 3 : 2;
    this.address = info.province_id
      ? {
          label: [info.province_name, info.city_name, info.district_name].slice(0, depth).join('-'),
          code: [info.province_id, info.city_id, info.district_id].slice(0, depth).join('-'),
          level: depth === 3 ? '1-2-3' : '1-2',
        }
      : noRegion();
  }

  private fillOto(info: OtoApplication & { addressInfo?: string }) {
    // Unlike the mall form, this one is written even from an empty application, which blanks the
    // text fields.
    this.companyName.value = info.company_name ?? '';
    this.companyCode.value = info.uniform_code ?? '';
    this.licenseImg = info.business_license ?? '';
    this.perName.value = info.legal_person ?? '';
    this.idCard.value = info.id_card_num ?? '';
    this.idCardz = info.id_card_positive ?? '';
    this.idCardf = info.id_card_reverse ?? '';
    this.id_card_hold = info.id_card_hold ?? '';
    this.hold_book = info.auth_photo ?? '';
    this.detailsAdd.value = info.address ?? '';
    this.shopName.value = info.name ?? '';
    // The server sends no position in the category list, so the spread keeps the index already
    // held while code and label are replaced.
    this.storeCategory = { ...this.storeCategory, code: info.parent_category_id ?? '0', label: info.parent_cate_name ?? '' };
    this.storeCategory_2 = { ...this.storeCategory_2, code: info.category_id ?? '0', label: info.cate_name ?? '' };
    this.poiSelect(info.longitude_address ?? '', info.longitude ?? '', info.latitude ?? '');
    // A new application keeps the standard choice.
    if (info.certificate_type) this.certificateType = info.certificate_type === 1 ? 0 : 1;
    // The pictures arrive as JSON text; entries that are not strings are dropped, so only urls
    // reach the slots.
    this.industryRelated = listOf(fromJson(info.related_license)).filter(url => typeof url === 'string');

    this.address = info.province_id ? storedRegion(info) : noRegion();
  }

  /** Keeps the industry pictures and who signs. */
  clearData() {
    // Turns every upload still running into a stale one. Without this its url would land in the
    // emptied form.
    this.round += 1;
    this.isLodading = false;
    this.isSent = false;
    this.companyName = textField(true);
    this.companyCode = textField();
    this.perName = textField();
    this.idCard = textField();
    this.detailsAdd = textField();
    this.shopName = textField();
    this.licenseImg = '';
    this.idCardz = '';
    this.idCardf = '';
    this.id_card_hold = '';
    this.hold_book = '';
    this.address = noRegion();
    this.localDetails = noPlace();
    this.storeCategory = noCategory();
    this.storeCategory_2 = noCategory();
  }

  /** For an application that shares nothing with the last one. */
  empty() {
    this.clearData();
    this.industryRelated = [];
    this.certificateType = 0;
    this.imgError = false;
  }

  /**
   * Shared by both mall requests, so a person and a company send the same personal details. The
   * region's joined code is taken apart again into separate ids.
   */
  private get makerPerson() {
    const { province_id, city_id, district_id } = regionIds(this.address);
    return {
      contact_name: this.perName.value,
      id_card: this.idCard.value,
      province_id,
      city_id,
      district_id,
      detail_address: this.detailsAdd.value,
      id_card_img1: this.idCardz,
      id_card_img2: this.idCardf,
    };
  }

  submitPer() {
    return makerEnterApi.submitPer(this.makerPerson);
  }

  submitCom() {
    return makerEnterApi.submitCom({
      company_name: this.companyName.value,
      credit_code: this.companyCode.value,
      business_license: this.licenseImg,
      ...this.makerPerson,
    });
  }

  /** What the local-life sign-up sends. `shop_id` is the claimed shop, if any. */
  otoApplication(shop_id: number | string = '') {
    // The signer is counted from 0 here and from 1 in the request: 0 is sent as 1, anything else
    // as 2, the reverse of what fillOto does on loading. The industry pictures are copied, so the
    // request does not hold the form's own list.
    return {
      business_license: this.licenseImg,
      legal_person: this.perName.value,
      id_card_positive: this.idCardz,
      id_card_reverse: this.idCardf,
      id_card_hold: this.id_card_hold,
      address: this.detailsAdd.value,
      longitude: this.localDetails.longitude,
      latitude: this.localDetails.latitude,
      longitude_address: this.localDetails.label,
      ...regionIds(this.address),
      parent_category_id: this.storeCategory.code,
      category_id: this.storeCategory_2.code,
      name: this.shopName.value,
      auth_photo: this.hold_book,
      certificate_type: this.certificateType === 0 ? 1 : 2,
      related_license: this.industryRelated.slice(),
      shop_id,
    };
  }
}

export const enterFormStore = new EnterFormStore();
// The method can be handed over bare because autoBind ties it to the store.
emptyAtSignIn(enterFormStore.empty);
