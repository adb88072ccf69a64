/*
 * Lists the user's own posts of one audit status and lets the user delete a rejected one, read why
 * it was rejected, or open it for editing. The paged store is made on mount and loaded by the
 * effect; after that it is renewed whenever the audit event is emitted. A deletion runs from the
 * prompt through removeOnce and remove to the server, and the row goes when that event has the
 * store read again, not by an edit of the list here.
 */
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { usePrompt } from '~/component/forms/usePrompt';
import { PagedList } from '~/component/lists/PagedList';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { tellOfChange } from '~/http/tellOfChange';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { onePerKey } from '~/utils/onePerKey';
import { PostBody } from '../feed/PostBody';
import { socialPages } from '../socialPages';
import { AuditStatus, type CommunityFeed, socialService } from '../socialService';
import { NoticeCard } from './NoticeCard';

interface UserAuditListProps {
  /** 1 rejected posts, 2 those in review. */
  type: 1 | 2;
}

const keyOf = ({ id }: CommunityFeed) => String(id);

/**
 * The store supplies the paging, and the status is added to each request here: type 1 asks for
 * rejected posts, type 2 for pending ones.
 */
const auditStore = (type: UserAuditListProps['type']) => {
  const audit_status = type === 1 ? AuditStatus.rejected : AuditStatus.pending;
  return socialPages(paging => socialService.getSocialFeedAudit({ ...paging, audit_status }));
};

/**
 * The first event renews the mounted lists of this kind, the second the user's own page, whose
 * figures include the audit count.
 */
function auditsChanged() {
  appEvents.emit('updateCommunityUserAudit');
  appEvents.emit('RefreshCommunityUserCenter');
}

/**
 * Made once for the module and not per render, so it is the same for both lists and outlasts them.
 */
const removeOnce = onePerKey();

/**
 * A failure ends here in a toast, which is why the caller can drop the promise with void.
 */
async function remove(id: number) {
  try {
    await tellOfChange(socialService.feedDelete({ id }), auditsChanged);
    Toast.show('删除成功');
  } catch (error) {
    Toast.errorHandle(error);
  }
}

export function UserAuditList({ type }: UserAuditListProps) {
  // The initializer runs on mount only: a list that is already mounted keeps its store even if
  // type changes, so each type needs an instance of its own.
  const [posts] = useState(() => auditStore(type));
  const { ask, prompt } = usePrompt();
  // The value that on returns serves as the cleanup, so an unmounted list no longer listens.
  useEffect(() => {
    void posts.refresh();
    return appEvents.on('updateCommunityUserAudit', posts.renew);
  }, [posts]);

  // For type 2 the actions are false, and UserAuditCell then leaves out the whole bar, its border
  // line included.
  const renderPost = useCallback(
    ({ item: post }: { item: CommunityFeed }) => (
      <UserAuditCell
        data={post}
        actions={
          type === 1 && (
            <>
              <Action
                text="删除动态"
                onPress={() =>
                  ask({
                    title: '删除动态',
                    text: '是否确认删除动态？',
                    sureText: '确定',
                    onSure: () => void removeOnce(post.id, () => remove(post.id)),
                  })
                }
              />
              <Action
                text="驳回原因"
                onPress={() => ask({ title: '驳回原因', text: post.audit_reason, sureText: '确定', needCancel: false })}
              />
              <Action text="修改动态" onPress={() => navigationService.goToRoute('CommunityPushPosting', { id: post.id })} />
            </>
          )
        }
      />
    ),
    [type, ask],
  );
  return (
    <>
      <PagedList
        store={posts}
        keyExtractor={keyOf}
        renderItem={renderPost}
        empty="暂无相关数据哦～"
        end="没有更多数据了"
        style={styles.list}
      />
      {prompt}
    </>
  );
}

const UserAuditCell = ({ data, actions }: { data: CommunityFeed; actions: ReactNode }) => (
  <NoticeCard avatar={data.user.avatar} name={data.user.nickname} time={data.created_at}>
    <PostBody post={data} />
    {actions && <View style={styles.actions}>{actions}</View>}
  </NoticeCard>
);

const Action = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <SingleTouchable onPress={onPress} style={styles.action}>
    <Text style={styles.actionText}>{text}</Text>
  </SingleTouchable>
);

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  actions: {
    marginTop: 12,
    paddingTop: 12,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    columnGap: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
  },
  action: { height: 30, paddingHorizontal: 12, borderWidth: 1, borderColor: colors.theme, borderRadius: 15, justifyContent: 'center' },
  actionText: { fontSize: 13, color: colors.theme },
});
