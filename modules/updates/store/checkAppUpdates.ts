import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {fetchUpdateAvailabilityInfo} from './fetchUpdateAvailabilityInfo'
import {handleUpdateAvailabilityInfo} from './handleUpdateAvailabilityInfo'
import {UPDATE_TYPE_REQUIRED, type UpdateAvailabilityInfo} from './updateStatuses'

/** Kept for the run, so that switching the network off is no way around it. */
let requiredAppUpdateInfo: UpdateAvailabilityInfo | undefined

/** Sends the specialist to the store when the installed build is too old. Never fails. */
export async function checkAppUpdates() {
  try {
    const info = requiredAppUpdateInfo ?? (await fetchUpdateAvailabilityInfo())
    if (info.status === UPDATE_TYPE_REQUIRED) requiredAppUpdateInfo = info
    handleUpdateAvailabilityInfo(info)
  } catch (error) {
    logger.error(
      {msgData: {error}, tags: [DomainEnum.KE_TECH]},
      `${LogTags.AppUpdates} Failed to fetch app update availability info.`,
    )
  }
}
