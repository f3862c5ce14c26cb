/*
 * Builds the typed readers on a platform's own `read`; until `noteScreen` is called they answer as
 * for a missing argument.
 */
import type {LaunchArguments} from './contract'

const OFF = ['false', '0']

export function readArguments(read: (name: string) => string | undefined): LaunchArguments {
  let hasScreen = false
  const text = (name: string) => (hasScreen ? read(name) : undefined)
  return {
    noteScreen() {
      hasScreen = true
    },
    text,
    number(name) {
      // `Number('')` is 0, so an empty text is turned into NaN first and gives no number.
      const number = Number(text(name) || Number.NaN)
      return Number.isFinite(number) ? number : undefined
    },
    isOn(name) {
      const value = text(name)
      return value !== undefined && !OFF.includes(value)
    },
  }
}
