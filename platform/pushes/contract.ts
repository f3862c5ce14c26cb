/** Gets every push, and each click on one of a notification's buttons. */
export type ReceivePush = (event: PushTaskEvent) => void | Promise<void>

export interface Pushes {
  /**
   * Every push reaches `receive`, also while no screen exists: the phone then loads the script just for it. The
   * phone asks for the task while the script loads, so start-up calls this before it waits for anything.
   */
  startTask(name: string, receive: ReceivePush): Promise<void>
  /** The latest click on a notification, the one that launched the app included, until it is cleared. */
  lastResponse(): PushResponse | null
  clearLastResponse(): void
  /** The phone may tell once more of the click that launched the app. Returns what ends the subscription. */
  onClick(listener: (response: PushResponse) => void): () => void
  getDeviceToken(): Promise<string>
  /**
   * No push reaches the phone any more until its token is asked for again. On Android this fails without a network, and
   * the next token is another one.
   */
  giveUpDeviceToken(): Promise<void>
  /** Returns what ends the subscription. */
  onTokenChange(listener: (token: string) => void): () => void
  /** From now on the phone itself shows nothing of a push that comes while the app is open: no banner, sound or badge. */
  keepQuietWhileOpen(): void
  getPresented(): Promise<PresentedPush[]>
  dismiss(identifier: string): Promise<void>
  /** The number on the app's icon. Android's phones have their own: that of the shown notifications. */
  setBadge(count: number): Promise<void>
}

export interface PushTaskEvent {
  /**
   * Android: the remote message. iOS: the raw payload with its "aps" part, or a `PushNotification`. A click on a button
   * has an "actionIdentifier".
   */
  data: unknown
  error: unknown
}

export interface PushResponse {
  notification: PushNotification
}

export interface PushNotification {
  request: {
    identifier: string
    content: {title: string | null; body: string | null}
    /** Absent for a notification that no push has brought. */
    trigger: PushTrigger | null
  }
}

/** Android fills `remoteMessage`, iOS `payload`. */
export interface PushTrigger {
  remoteMessage?: RemoteMessage
  payload?: Record<string, unknown>
}

export interface RemoteMessage {
  data: Record<string, unknown>
  messageId: string | null
}

export interface PresentedPush {
  identifier: string
  tag?: string
}
