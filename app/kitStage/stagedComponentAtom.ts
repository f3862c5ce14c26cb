import {atom, getDefaultStore} from 'jotai'
import type {AppHand} from '~/platform/phone/contract'
import {recordCall} from '~/platform/recorder'

interface StagedComponent {
  name: string
  props: object
}

/** The component of the kit that a test looks at, in place of the app. */
export const stagedComponentAtom = atom<StagedComponent | null>(null)

export const stageComponent: AppHand['kit'] = (name, props = {}, callbacks = []) => {
  const recorded = callbacks.map(callback => [
    callback,
    (...args: unknown[]) => recordCall('kit', callback, ...args),
  ])
  getDefaultStore().set(stagedComponentAtom, {name, props: {...Object.fromEntries(recorded), ...props}})
}
