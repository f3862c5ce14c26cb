import once from 'lodash/once'
import {interactions} from '~/platform/interactions'
import {withContainer} from './containerQueue'

/** A slow phone is busy with the first screen for longer than a task usually waits. */
const LONGEST_FIRST_DRAWING_MS = 2000

/** Resolves once the navigation is drawn and the script has a moment to spare; never while the app has no screen. */
export const afterFirstScreen = once(async () => {
  await withContainer(() => {})
  await new Promise<void>(resolve => interactions.runAfter(resolve, LONGEST_FIRST_DRAWING_MS))
})
