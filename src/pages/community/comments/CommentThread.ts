import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { tellOfChange, tellOfFailure } from '~/http/tellOfChange';
import { PagedStore } from '~/stores/PagedStore';
import { appEvents } from '~/utils/appEvents';
import { CommentCategory, type CommunityComment, pageByTotal, socialPageSize, socialService } from '../socialService';
import { CommentDraft, type CommentTarget } from './CommentDraft';

/** The comments on a post, or with `isReplies` the replies below a comment; `id` is that of the post or comment. */
export class CommentThread {
  /** The comment that the replies stand below. */
  head?: CommunityComment = undefined;
  readonly rows: PagedStore<CommunityComment, number, object, { total: number }>;
  readonly draft: CommentDraft;
  private isDeleting = false;

  constructor(
    private readonly id: number,
    readonly isReplies: boolean,
    /** Comments were added or deleted. */
    private readonly onChange: () => void,
  ) {
    makeAutoObservable<this, 'id' | 'onChange' | 'isDeleting'>(
      this,
      { head: observableRef, rows: false, draft: false, isReplies: false, id: false, onChange: false, isDeleting: false },
      { autoBind: true },
    );
    const load = isReplies ? socialService.commentReplylist : socialService.fetchFeedList;
    this.rows = new PagedStore(1, async page => {
      const answer = await load({ id, page, page_size: socialPageSize });
      return { ...pageByTotal(answer, page), total: answer.page.total_count };
    });
    this.draft = new CommentDraft({ send: this.send, onSent: this.sent, keepsTarget: true });
  }

  get total() {
    return this.rows.page?.total ?? 0;
  }

  load() {
    if (this.isReplies) void this.readHead();
    void this.rows.reset({});
  }

  /** Asks with the answered comment's own answers gone or new. */
  async remove(id: number) {
    if (this.isDeleting) return;
    this.isDeleting = true;
    try {
      await tellOfChange(socialService.delectReply({ id }), this.renew);
      Toast.show('删除成功');
    } catch (error) {
      Toast.errorHandle(error);
    } finally {
      this.isDeleting = false;
    }
  }

  /** Without it the replies only lack their head. */
  private async readHead() {
    const head = await socialService.commentDetail({ id: this.id }).catch(() => undefined);
    if (head) runInAction(() => (this.head = head));
  }

  private async send(content: string, target?: CommentTarget) {
    const category = this.isReplies ? CommentCategory.reply : CommentCategory.comment;
    // It may stand there all the same: then nobody needs to write it again.
    await tellOfFailure(socialService.publishFeed({ id: target?.id ?? this.id, category, content }), this.renew);
  }

  private sent() {
    Toast.show('评论成功');
    void this.rows.reset({});
    this.tell();
  }

  private renew() {
    void this.rows.renew();
    this.tell();
  }

  private tell() {
    this.onChange();
    appEvents.emit('UpdateVqCommityPage');
  }
}
