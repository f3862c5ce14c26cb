import {atom, getDefaultStore} from 'jotai'
import {launchArguments} from '~/platform/launchArguments'
import type {AppHand} from '~/platform/phone/contract'
import {recordCall} from '~/platform/recorder'

export interface StagedComponent {
  name: string
  props: object
}

export type Staged = StagedComponent | {page: string}

/** What is looked at in place of the app: a page of the gallery, or one component of the kit. */
export const stagedAtom = atom<Staged | null>(null)

export const stageComponent: AppHand['kit'] = (name, props = {}, callbacks = []) => {
  const recorded = callbacks.map(callback => [
    callback,
    (...args: unknown[]) => recordCall('kit', callback, ...args),
  ])
  getDefaultStore().set(stagedAtom, {name, props: {...Object.fromEntries(recorded), ...props}})
}

/** `?gallery=buttons`, or `?kit=Button&props={"children":"Да"}&callbacks=onPress,onLongPress`. */
export function stageFromLaunchArguments() {
  const [page, name, props, callbacks] = ['gallery', 'kit', 'props', 'callbacks'].map(launchArguments.text)
  if (name) stageComponent(name, JSON.parse(props ?? '{}'), callbacks?.split(','))
  else if (page !== undefined) getDefaultStore().set(stagedAtom, {page})
}
