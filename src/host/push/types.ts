/** An opened or received notification. Which of the two type fields comes depends on the phone. */
export interface PushEvent {
  notificationEventType?: string;
  notificationType?: string;
  [field: string]: unknown;
}

export interface Push {
  init(): void;
  /** The text itself on Android, a record on iPhones. */
  registrationId(): Promise<string | { registerID?: string } | null>;
  /** The number that the push service counts on from. */
  setBadge(count: number): void;
  /** The number on the app's icon (iPhones). */
  setIconBadge(count: number): void;
  onNotification(listener: (event: PushEvent) => void): () => void;
}
