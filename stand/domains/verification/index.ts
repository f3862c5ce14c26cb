/*
 * Decides from an account's profile whether it can be verified, and hands out random tokens for
 * the verification SDK. The tokens are made anew on each call and not kept here.
 */
import {randomUUID} from 'node:crypto'
import type {CreateDomain} from '../../contract'
import {createProfiles} from '../profile/createProfiles'

export const domain: CreateDomain = world => {
  const profiles = world.use(createProfiles)

  return {
    mobile: {
      // The passport is compared with the photo of the profile.
      isVerificationAvailable: (_data, {account}) => {
        const {avatar, verification} = profiles.of(account)
        // Without an avatar, or once the state is 'passed', the answer is false.
        return {isVerificationAvailable: avatar !== '' && verification.state !== 'passed'}
      },
      getSumSubSdk: () => ({accessToken: randomUUID(), locale: 'ru', isTestEnv: true}),
      getSumSubAccessToken: () => ({accessToken: randomUUID()}),
    },
  }
}
