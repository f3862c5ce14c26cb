/** Android tells only the two "did" events, an iPhone all four. */
export type KeyboardEventName = 'willShow' | 'didShow' | 'willHide' | 'didHide'

export interface KeyboardMove {
  /** Where the keyboard ends up: its height in points, 0 when it hides. */
  height: number
  /** Milliseconds; always 0 on Android. */
  duration: number
  easing: 'easeIn' | 'easeOut' | 'easeInEaseOut' | 'linear' | 'keyboard'
}

export interface Keyboard {
  /** Returns what ends the subscription. */
  subscribe(event: KeyboardEventName, listener: (move: KeyboardMove) => void): () => void
  /** Hides the keyboard and takes the focus from the text field. */
  dismiss(): void
}
