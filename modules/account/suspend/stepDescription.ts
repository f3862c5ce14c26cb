export type Intent = 'delete' | 'suspend'

export const isIntent = (id?: string): id is Intent => id === 'delete' || id === 'suspend'

/** One step on the way to a suspended or deleted profile. The server decides their order. */
export interface StepDescription {
  /** For the analytics only. */
  code?: 'chooseAction' | 'reason' | 'warning' | 'error'
  screenTitle?: string
  title?: string
  text?: string
  tip?: {text?: string; deeplinkLabel?: string; deeplink?: string}
  /** Intents or reasons, of which one is chosen. */
  selectItems?: {id: string; text: string; description?: string}[]
  bottomAction?: {
    action: 'selectItem' | 'sendSuspendRequest' | 'sendDeleteRequest' | 'dangerouslyDeleteProfile'
    text: string
  }
  /** The step is not shown: its action runs at once. The server spells it so. */
  immediatlyAction?: boolean
}

/** What the specialist has answered so far. */
export interface Answers {
  intent?: Intent
  reason?: string
}
