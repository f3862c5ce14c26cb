import once from 'lodash/once'
import {interactions} from '~/platform/interactions'
import {withContainer} from './containerQueue'

/** Resolves once the navigation is drawn and the script has a moment to spare; never while the app has no screen. */
export const afterFirstScreen = once(async () => {
  await withContainer(() => {})
  await new Promise<void>(resolve => interactions.runAfter(resolve))
})
