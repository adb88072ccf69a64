/** Instant messaging. The host draws the chat screens. */
export interface RongCloud {
  connectRongCloud(token: string, done: (...answer: unknown[]) => void): void;
  /** The current user and the chat partner. */
  rongCloudCurrentUserId(
    userId: string,
    nickname: string,
    avatar: string,
    targetId: string,
    targetName: string,
    targetAvatar: string,
  ): void;
  rongCloudRefreshUserInfoCache(a: unknown, b: unknown, c: unknown): unknown;
  openPrivateChatPage(targetId: string, title: string): void;
  rongCloudDisconnect(): void;
}
