import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {share} from '~/platform/share'
import type {ShareContent} from '~/platform/share/contract'

/**
 * Ends when the system's share sheet is done, whatever was chosen in it. Never fails. The log says "profile" of an album
 * and an invitation too.
 */
export async function openShareScreen(content: ShareContent) {
  try {
    await share.open(content)
  } catch (error) {
    logger.error(
      {msgData: {error}, tags: [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_HEADINFO]},
      `${LogTags.Profile} Не удалось поделиться профилем`,
    )
  }
}
