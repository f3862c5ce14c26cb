import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {atom, getDefaultStore} from 'jotai'
import {MESSENGER_BANNER_HIDDEN_STORAGE_KEYS as HIDDEN_KEYS} from './constants'

export type MessengerBannerType = keyof typeof HIDDEN_KEYS

/**
 * Those that were closed since the app's start. Declining an offer on its own screen closes its banner in the chats list
 * beneath.
 */
export const closedMessengerBannersAtom = atom<readonly MessengerBannerType[]>([])

/** For good, on this phone, with all later banners of its type. */
export function hideMessengerBanner(type: MessengerBannerType) {
  getDefaultStore().set(closedMessengerBannersAtom, closed => [...closed, type])
  StorageService.set(HIDDEN_KEYS[type], true).catch(error =>
    logger.warn({msgData: {error}, tags: [DomainEnum.CHAT_KE]}, 'Failed to remember a closed banner'),
  )
}
