/*
 * Keeps the stack of styles itself and records the merged result after each change.
 */
import {os} from '../os/index.web'
import {recordCall} from '../recorder'
import {currentInsets} from '../screen/insets'
import type {StatusBar, StatusBarStyle} from './contract'

const entries: {style: StatusBarStyle}[] = []

/** A browser has no such bar: what it would show now is the last call on record. */
function recordShown() {
  // Of two values for one key the later entry's wins. An undefined one is dropped first, or it
  // would hide the value below.
  const given = entries.flatMap(({style}) => Object.entries(style)).filter(([, value]) => value !== undefined)
  recordCall('statusBar', 'show', Object.fromEntries(given))
}

export const statusBar: StatusBar = {
  push(style) {
    const entry = {style}
    entries.push(entry)
    recordShown()
    return {
      replace(next) {
        entry.style = next
        recordShown()
      },
      pop() {
        const index = entries.indexOf(entry)
        // Popped before: `splice` with -1 would take the last entry, which is another's.
        if (index === -1) return
        entries.splice(index, 1)
        recordShown()
      },
    }
  },
  height: () => os.select({android: currentInsets().top, ios: undefined}),
}
