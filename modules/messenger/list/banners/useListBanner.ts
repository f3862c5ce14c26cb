/*
 * Fetches the banner for the chats list and decides whether it may stand there. The 'open' filter
 * starts a request, and its record has to be of a known type and without a stored mark of closing
 * before it becomes state, with a `hide` bound to its type. The atom of closed types is read at
 * render, so a banner disappears without a new request once its type is in there.
 */
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {
  closedMessengerBannersAtom,
  MESSENGER_BANNER_HIDDEN_STORAGE_KEYS as HIDDEN_KEYS,
  hideMessengerBanner,
  type MessengerBannerType,
} from '~/entities/messenger'
import {useKeMessengersListBannerQuery} from '../list.generated'

const FILTER_WITH_BANNER = 'open'

export interface MessengerBanner {
  type: MessengerBannerType
  title?: string | null
  subtitle?: string | null
  label?: string | null
  hide(): void
}

/**
 * `hasOwn` rather than `in` for the keys, else an inherited name such as 'toString' would pass as
 * a type.
 */
export const isMessengerBanner = (row: object): row is Pick<MessengerBanner, 'type'> =>
  'type' in row && Object.hasOwn(HIDDEN_KEYS, String(row.type))

const warn = (error: unknown) =>
  logger.warn({msgData: {error}, tags: [DomainEnum.CHAT_KE]}, 'The banner of the chats list failed')

/** The offer that stands above the chats, unless the specialist has closed one of its type. */
export function useListBanner(filterId?: string) {
  const prepId = useAtomValue(profileIdAtom)
  const closed = useAtomValue(closedMessengerBannersAtom)
  const [banner, setBanner] = useState<MessengerBanner>()

  useEffect(() => {
    if (filterId !== FILTER_WITH_BANNER) return
    // Belongs to one run of the effect. Filter or profile may change during either wait in `load`,
    // so the flag is read after the last one, and a late answer can't set a banner that the
    // cleanup has just removed.
    let isWanted = true

    async function load() {
      const record = (await useKeMessengersListBannerQuery.fetcher({prepId})())?.keMessengersListBanner
      if (!record || !isMessengerBanner(record)) return
      const {type} = record
      if ((await StorageService.get(HIDDEN_KEYS[type])) || !isWanted) return
      setBanner({...record, hide: () => hideMessengerBanner(type)})
    }

    load().catch(warn)
    return () => {
      isWanted = false
      setBanner(undefined)
    }
  }, [filterId, prepId])

  return banner && !closed.includes(banner.type) ? banner : undefined
}
