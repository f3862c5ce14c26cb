export interface AlertButton {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

export interface AlertContent {
  title?: string
  message?: string
  /** From left to right; Android shows at most three. Without any there is an "OK", which closes the dialog. */
  buttons?: AlertButton[]
  /** Whether a touch beside the dialog or the back button closes it. No button's action runs then. */
  cancelable?: boolean
}

export interface Alert {
  /** Shows the system's dialog when the one before has been answered, and returns at once. */
  show(content: AlertContent): void
  /**
   * For a log-out: what was asked before is asked no more, and no button of it does anything. Phones have no way to close
   * the dialog that is open.
   */
  forget(): void
}
