import type {TextStyle, ViewProps, ViewStyle} from 'react-native'

/** What the toolkit's text field does otherwise in a browser than on a phone. */
export interface TextField {
  /** Takes away the ring that a browser draws round the focused field. */
  readonly bareStyle: TextStyle
  /** For a box that clips a field. A browser would scroll a box with hidden overflow to the focused field. */
  readonly clipStyle: ViewStyle
  /** Props for a box whose taps must leave the focus in the field, as they do on a phone: a list of suggestions. */
  readonly keepsFocus: ViewProps
  /** Props for a gesture's tap area inside a pressable frame. A browser would press the frame too. */
  readonly keepsTap: ViewProps
  /**
   * Gives a field the focus, and the keyboard with it. On Android the back gesture hides the keyboard and leaves the
   * focus, and the field's own `focus` does nothing then.
   */
  focus(field: {focus(): void; isFocused?(): boolean} | null): void
  /** An Android phone lays a multi-line field of one or two lines out higher than its lines and paddings. */
  readonly addsExtraHeight: boolean
  /** Makes a multi-line field as high as its text, within its style's limits. A phone does that by itself. */
  readonly growingStyle: TextStyle
  /** The same for a field that scrolls when its text is higher than those limits. */
  readonly scrollingStyle: TextStyle
}
