import type {Account} from '../../contract'
import {type Interface, SAMPLE_INTERFACES} from './sampleInterface'

/** What each specialist has looked at or closed stays so until the stand is reset. */
export function createInterfaces() {
  const interfaces: Record<string, Interface> = structuredClone(SAMPLE_INTERFACES)
  const of = ({id}: Account): Interface => (interfaces[id] ??= {activeModerations: []})

  return {
    of,

    viewModeration(account: Account, code: string) {
      const shown = of(account)
      shown.activeModerations = shown.activeModerations.filter(active => active !== code)
    },

    hide(account: Account, type: string) {
      const shown = of(account)
      if (shown.message?.type === type) delete shown.message
    },
  }
}
