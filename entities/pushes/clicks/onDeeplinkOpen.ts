import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {noop} from '@vandro/utils'
import {handleDeepLink} from '~/entities/deep-links'
import {withPushSender} from '../withPushSender'
import type {LinkPayload} from './onNotificationClick'

/** Opens the link of a clicked push. The page waits neither for the report nor for the read mark. */
export function onDeeplinkOpen(payload: LinkPayload | undefined, dispatch: AppDispatch) {
  if (!payload?.deeplink) return
  const {deeplink, hash} = payload
  DefaultAnalytics.openDeepLink(deeplink, true).catch(noop)
  if (hash) void withPushSender(({pushSenderRead}) => pushSenderRead(hash))
  void dispatch(handleDeepLink(deeplink))
}
