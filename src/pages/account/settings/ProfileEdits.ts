import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import type { PickedPicture } from '~/host/imagePicker/types';
import { pictureForm } from '~/http/uploadForm';
import type { UserStore } from '~/stores/userStore';
import { withAsyncLock } from '~/utils/asyncLock';

const nameLimit = 32;

/** Latin letters and digits count one, other characters two for each of their 16-bit units. */
const getByteLen = (text: string) => text.split('').reduce((length, unit) => length + (unit.charCodeAt(0) > 0xff ? 2 : 1), 0);

/** What the user has changed on the settings screen and not saved yet. The rest shows the stored record. */
export class ProfileEdits {
  private typedName: string | undefined = undefined;
  /** Kept after saving: each saving uploads it again. */
  private picture: PickedPicture | undefined = undefined;

  constructor(private readonly userStore: UserStore) {
    makeAutoObservable<ProfileEdits, 'userStore' | 'picture'>(
      this,
      { userStore: false, picture: observableRef, save: false },
      { autoBind: true },
    );
  }

  get name() {
    return this.typedName ?? this.userStore.userinfo.user.nickname ?? '';
  }

  get avatarSource() {
    return this.picture?.path ?? this.userStore.userinfo.user.avatar;
  }

  filterName(text: string) {
    if (getByteLen(text) > nameLimit) Toast.show(`最多输入${nameLimit}个字符`);
    else this.typedName = text;
  }

  /** Nothing picked: the user went back. */
  takePicture(picture: PickedPicture | undefined) {
    if (picture?.path) this.picture = picture;
    else if (picture) Toast.show('图片获取失败，请重试');
  }

  readonly save = withAsyncLock(async () => {
    const { userStore, name, picture } = this;
    if (!userStore.saveloadding) return;
    const file = picture?.path ? await pictureForm({ path: picture.path, filename: picture.filename }, 'file') : undefined;
    await userStore.updateUserInfo({ name: name === userStore.userinfo.user.nickname ? undefined : name, file });
  });

  /** A successful binding brings the name and picture of WeChat; without it the edits stay. */
  async bindWechat() {
    const isBound = await this.userStore.bindWechat();
    await this.userStore.getUserCenter().catch(noop); // the toast of the binding stays
    if (!isBound) return;
    runInAction(() => {
      this.typedName = undefined;
      this.picture = undefined;
    });
  }
}
