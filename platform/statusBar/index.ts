/*
 * Keeps the styles on React Native's own stack.
 */
import {StatusBar as SystemStatusBar} from 'react-native'
import type {StatusBar} from './contract'

export const statusBar: StatusBar = {
  push(style) {
    let entry = SystemStatusBar.pushStackEntry(style)
    return {
      replace(next) {
        // Replacing gives a new entry, and a later `replace` or `pop` has to name that one.
        entry = SystemStatusBar.replaceStackEntry(entry, next)
      },
      pop: () => SystemStatusBar.popStackEntry(entry),
    }
  },
  height: () => SystemStatusBar.currentHeight ?? undefined,
}
