import {timeout} from '@vandro/ke-common/loading/timeout'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {AuthService, type ProfileMe} from '~/modules/auth'

/** "unconfirmed": the gateway could not be asked, but a session and a profile are stored. */
export type Visitor = 'nobody' | 'registering' | 'signedIn' | 'unconfirmed'

/**
 * How long the splash waits for the gateway. With a stored profile the app can open without the answer; a refusal that
 * comes later still logs out.
 */
const ANSWER_LIMIT_MS = {remembered: 5000, registering: 10_000, unknown: 30_000}

export const hasSession = async () => Boolean(await AuthTokenService.getAccessToken())

/**
 * Asks at once, while the stored profile is being restored; without a session there is nothing to ask. `confirmed`
 * tells whether the gateway knows the specialist, even when its answer comes after the start.
 */
export async function whoIsThere(profileRestored: Promise<unknown>) {
  const asked = (await hasSession()) ? AuthService.getProfileMeWithIgnoreError() : Promise.resolve(null)
  await profileRestored
  const profile = getDefaultStore().get(profileAtom)
  // Whoever was still registering may have finished that elsewhere, which only the answer tells.
  const kind = !profile ? 'unknown' : profile.regState?.isRegProcess ? 'registering' : 'remembered'
  const limit = ANSWER_LIMIT_MS[kind]
  const visitor = await visitorOf(await timeout(limit, asked).catch(() => undefined))
  return {visitor, confirmed: asked.then(AuthService.isSignedIn)}
}

async function visitorOf(answer: ProfileMe): Promise<Visitor> {
  if (AuthService.isProfileInRegistrationState(answer)) return 'registering'
  if (AuthService.isSignedIn(answer)) return 'signedIn'
  // The way through the login screens would end the session of someone who only has no network.
  const remembered = answer === undefined && (await hasSession()) && getDefaultStore().get(profileAtom)
  if (!remembered) return 'nobody'
  return remembered.regState?.isRegProcess ? 'registering' : 'unconfirmed'
}
