import type {ColorValue} from 'react-native'

export interface StatusBarStyle {
  barStyle?: 'dark-content' | 'light-content'
  /** Android up to version 14; later ones draw the app under a transparent bar. */
  backgroundColor?: ColorValue
  /** Whether the app draws under the bar. Android, as above. */
  translucent?: boolean
  animated?: boolean
}

interface StatusBarEntry {
  replace(style: StatusBarStyle): void
  pop(): void
}

export interface StatusBar {
  /**
   * Lays a style over those already there, for as long as the entry stays. What it leaves out shines through from
   * below. Entries may go in any order.
   */
  push(style: StatusBarStyle): StatusBarEntry
  /** The bar's height on Android; an iPhone tells none. */
  height(): number | undefined
}
