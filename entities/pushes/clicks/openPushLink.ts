import type {AppDispatch} from '@vandro/ke-common/store/types'
import {handleDeepLink} from '~/entities/deep-links'
import {isOwnLink} from '~/platform/links/ownLinks'

/** On a slow network a refusal may take this long. The page of an earlier link has been seen. */
const LOST_WITHIN_MS = 60_000
/** Whoever signs in later has turned to something else. */
const STILL_WANTED_MS = 600_000

let latest: {deeplink: string; at: number} | undefined
let ownerId: string | undefined

const isLatestFrom = (ms: number) => latest !== undefined && Date.now() - latest.at < ms

export function openPushLink(deeplink: string | undefined, dispatch: AppDispatch) {
  // A page of the web opens without a session.
  if (deeplink && isOwnLink(deeplink)) latest = {deeplink, at: Date.now()}
  void dispatch(handleDeepLink(deeplink))
}

/**
 * The servers have ended the session, which often comes out under a click on a push: the login takes the place of its
 * page, and the phone has put the push away.
 */
export function keepLostLink(profileId: string) {
  if (!isLatestFrom(LOST_WITHIN_MS)) latest = undefined
  ownerId = profileId
}

/** For a sign-in. Opens the link once, and only to the profile that has lost it. */
export function openLostLink(profileId: string, dispatch: AppDispatch) {
  const lost = ownerId === profileId && isLatestFrom(STILL_WANTED_MS) ? latest : undefined
  latest = ownerId = undefined
  if (lost) void dispatch(handleDeepLink(lost.deeplink))
}
