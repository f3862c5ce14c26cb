import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {PROFILE_KEY} from '@vandro/ke-common/storage/storageKeys'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import type {ProfileRecord} from './ProfileRecord'
import {profileAtom} from './profileAtoms'

const NOBODY: ProfileRecord = {id: '', updatedFromBackend: false}

/** Restores the profile of the last run, unless one is held already. Fails when the phone's store does. */
export async function initializeProfileAtom() {
  const atoms = getDefaultStore()
  if (atoms.get(profileAtom)) return
  const stored = await StorageService.read(PROFILE_KEY, NOBODY)
  if (stored.id) atoms.set(profileAtom, held => held ?? stored)
}

/** Makes a profile that has just come from the server the app's, and keeps a copy for the next start. */
export function takeOverProfile(profile: ProfileRecord) {
  getDefaultStore().set(profileAtom, profile)
  StorageService.set(PROFILE_KEY, {...profile, updatedFromBackend: false}).catch(noop)
  AppsflyerController.setProfileId(profile.id).catch(noop)
}
