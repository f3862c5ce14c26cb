export interface ShareContent {
  message: string
  title?: string
}

export interface ShareResult {
  /** Android always says "sharedAction", as soon as the sheet is open. */
  action: 'sharedAction' | 'dismissedAction'
  /** The target that the specialist chose, where the phone tells it. */
  activityType?: string | null
}

export interface Share {
  /** Opens the system's share sheet. */
  open(content: ShareContent): Promise<ShareResult>
}
