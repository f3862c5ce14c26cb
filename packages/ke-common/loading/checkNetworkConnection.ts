import {noop} from '@vandro/utils'
import {networkState} from '~/platform/networkState'

export const OFFLINE_TEXT = 'Кажется, нет интернета. Проверьте сеть и попробуйте ещё раз'

type ShowToast = (text: string, options: {design: 'danger'}) => unknown

let showToast: ShowToast = noop

/** The kit stands above this package, so start-up hands its toast over. */
export function setFailureToast(show: ShowToast) {
  showToast = show
}

/** For a load that has failed while what it was to replace stays on screen. */
export const tellOfFailedLoad = (text: string) => void showToast(text, {design: 'danger'})

/** Whether the phone is online. When it isn't, the specialist is told so. */
export async function checkNetworkConnection() {
  const {isConnected} = await networkState.read()
  if (isConnected) return true
  showToast(OFFLINE_TEXT, {design: 'danger'})
  return false
}
