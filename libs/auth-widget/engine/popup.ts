/*
 * Works out how a login popup opens and which error a failed one gives. Without the modal setting
 * the target is a blank one; with it, a named window centred on the screen.
 */
import {FrontError} from '../errors/FrontError'

const MODAL = {width: 640, height: 400}

export interface PopupOptions {
  noFocusOnRedirect?: boolean
  isPopupInModal?: boolean
}

export function getPopupSettings({noFocusOnRedirect, isPopupInModal}: PopupOptions, screen: typeof MODAL) {
  const opener = noFocusOnRedirect ? 'noopener' : undefined
  if (!isPopupInModal) return {target: '_blank', features: opener}

  // On a 1440 by 900 screen this gives left 400 and top 250; on one narrower than the window, left
  // turns negative: a width of 600 gives -20.
  const left = Math.round((screen.width - MODAL.width) / 2)
  const top = Math.round((screen.height - MODAL.height) / 2)
  const place = `popup=yes,width=${MODAL.width},height=${MODAL.height},left=${left},top=${top}`
  return {target: 'Login', features: opener ? `${place},${opener}` : place}
}

export const getPopupStrategyError = (kind: string) =>
  new FrontError({code: kind === 'BLOCKED' ? 'FRONT_POPUP_BLOCKED' : 'FRONT_CATCHED'})

/** No fault: such a host shows the provider's page inside the step, and nothing that follows a popup should run. */
export class NoWindowsError extends Error {
  override name = 'NoWindowsError'
}

export function ignoreNoWindows(failure: unknown) {
  if (!(failure instanceof NoWindowsError)) throw failure
}
