/*
 * Holds what the user's own page shows: the profile with its figures, and a paged store of the
 * user's posts. open loads both anew, renew reads both again in place, and remove deletes a post
 * and then renews.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { tellOfFailure } from '~/http/tellOfChange';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';
import { socialPages } from '../socialPages';
import { type CommunityProfile, socialService } from '../socialService';

/** The user's figures and posts. */
export class UserCentreStore {
  profile?: CommunityProfile = undefined;
  readonly posts = socialPages(socialService.myArticleList);
  private readonly turn = newest();
  /**
   * Blocks a second deletion, of whichever post, until the first is settled.
   */
  private isDeleting = false;

  constructor() {
    // The paged store is left as it is, and the profile is tracked by reference, since it is
    // replaced whole. autoBind lets open and renew be passed as bare callbacks.
    makeAutoObservable<this, 'turn' | 'isDeleting'>(
      this,
      { profile: observableRef, posts: false, turn: false, isDeleting: false },
      { autoBind: true },
    );
  }

  open() {
    void this.readProfile();
    void this.posts.refresh();
  }

  /** After a change elsewhere, which leaves the reader's place. */
  renew() {
    void this.readProfile();
    void this.posts.renew();
  }

  async remove(id: number) {
    if (this.isDeleting) return;
    this.isDeleting = true;
    try {
      await tellOfFailure(socialService.feedDelete({ id }), this.renew);
      // The row goes at once; the renewal below then corrects the figures too.
      this.posts.edit(rows => rows.filter(row => row.id !== id));
      Toast.show('删除成功');
      this.renew();
      appEvents.emit('UpdateVqCommityPage');
    } catch (error) {
      Toast.errorHandle(error);
    } finally {
      this.isDeleting = false;
    }
  }

  private async readProfile() {
    // Taken before the request, so when two readings overlap, an older answer that arrives last
    // doesn't replace the newer profile.
    const isNewest = this.turn();
    const tell = failureTeller();
    try {
      const profile = await socialService.ucenter();
      if (isNewest()) runInAction(() => (this.profile = profile));
    } catch (error) {
      tell(error);
    }
  }
}
