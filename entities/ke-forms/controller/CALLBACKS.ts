import {watchAccount} from '@vandro/ke-common/account/accountState'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {type FormDescriptor, setKeForm} from '@vandro/ke-common/store/shutters'
import {NAVIGATION, openUrl} from '@vandro/rke-navigation'
import {handleDeepLink} from '~/entities/deep-links'
import {checkGeoPermission, getCurrentGeoLocation, requestGeoPermission} from '~/entities/geo'
import {getOrder} from '~/entities/order'
import type {KEFormAction} from '../protocol/formRecords'
import {getFormsLogOut} from './formsLogOut'

/** What a form asks of the rest of the app. */
export const CALLBACKS = {
  actionHandlers: {handleKeFormModalCloseAction, handleKeFormOpenFormAction, handleKeFormRedirectAction},
  additionalCallbacks: {checkGeoPermission, getCurrentGeoLocation, requestGeoPermission, logOut},
}

export type FormCallbacks = typeof CALLBACKS

/** Doesn't wait for the order: until the form's route goes, its invisible layer takes all touches. */
async function handleKeFormModalCloseAction({fromPage, refId}: FormDescriptor) {
  if (fromPage !== NAVIGATION.OrderDetails || !refId) return
  const {dispatch} = await getAppStore()
  void dispatch(getOrder({orderId: refId, showLoadingState: false}))
}

async function handleKeFormOpenFormAction({formType, refId}: KEFormAction) {
  const {dispatch} = await getAppStore()
  dispatch(setKeForm({type: formType ?? undefined, refId: refId?.toString()}))
}

async function handleKeFormRedirectAction(
  {deeplink, url}: KEFormAction,
  descriptor: FormDescriptor,
  isPage: boolean,
) {
  const {dispatch} = await getAppStore()
  if (deeplink) await dispatch(handleDeepLink(deeplink))
  else if (url) await openInWebView(url, '', isPage ? undefined : descriptor)
}

/** The server ends a sheet's form by a redirect, and begins it anew when the page has gone. */
export async function openInWebView(url: string, title: string, formToReopen?: FormDescriptor) {
  const account = watchAccount()
  const {dispatch} = await getAppStore()
  const reopen = formToReopen && (() => void (account.isCurrent() && dispatch(setKeForm(formToReopen))))
  // Without the session, and in the app's own window also on Android, or nobody would know when the page has gone.
  await openUrl(url, title, false, undefined, reopen, true)
}

async function logOut() {
  const {dispatch} = await getAppStore()
  await dispatch(getFormsLogOut()())
}
