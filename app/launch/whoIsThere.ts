import {timeout} from '@vandro/ke-common/loading/timeout'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {AuthService} from '~/modules/auth'

/** "unconfirmed": the gateway could not be asked, but a session and a profile are stored. */
export type Visitor = 'nobody' | 'registering' | 'signedIn' | 'unconfirmed'

/** A phone's requests have no time limit of their own, and the splash stays until this one has ended. */
const ANSWER_LIMIT_MS = 10_000

export const hasSession = async () => Boolean(await AuthTokenService.getAccessToken())

/** Asks at once. The stored profile matters only when there is no answer, so it may be restored meanwhile. */
export async function whoIsThere(profileRestored: Promise<unknown>): Promise<Visitor> {
  const answer = await timeout(ANSWER_LIMIT_MS, AuthService.getProfileMeWithIgnoreError()).catch(
    () => undefined,
  )
  await profileRestored

  if (AuthService.isProfileInRegistrationState(answer)) return 'registering'
  if (AuthService.isSignedIn(answer)) return 'signedIn'
  // The way through the login screens would end the session of someone who only has no network.
  const isRemembered = answer === undefined && getDefaultStore().get(profileAtom) && (await hasSession())
  return isRemembered ? 'unconfirmed' : 'nobody'
}
