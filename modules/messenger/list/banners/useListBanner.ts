import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {MESSENGER_BANNER_HIDDEN_STORAGE_KEYS as HIDDEN_KEYS} from '~/entities/messenger'
import {useKeMessengersListBannerQuery} from '../list.generated'

const FILTER_WITH_BANNER = 'open'

export interface MessengerBanner {
  type: keyof typeof HIDDEN_KEYS
  title?: string | null
  subtitle?: string | null
  label?: string | null
  /** For good, on this phone, with all later banners of its type. */
  hide(): void
}

export const isMessengerBanner = (row: object): row is Pick<MessengerBanner, 'type'> =>
  'type' in row && Object.hasOwn(HIDDEN_KEYS, String(row.type))

const warn = (error: unknown) =>
  logger.warn({msgData: {error}, tags: [DomainEnum.CHAT_KE]}, 'The banner of the chats list failed')

/** The offer that stands above the chats, unless the specialist has closed one of its type. */
export function useListBanner(filterId?: string) {
  const prepId = useAtomValue(profileIdAtom)
  const [banner, setBanner] = useState<MessengerBanner>()

  useEffect(() => {
    if (filterId !== FILTER_WITH_BANNER) return
    let isWanted = true

    async function load() {
      const record = (await useKeMessengersListBannerQuery.fetcher({prepId})())?.keMessengersListBanner
      if (!record || !isMessengerBanner(record)) return
      const key = HIDDEN_KEYS[record.type]
      const hide = () => {
        setBanner(undefined)
        StorageService.set(key, true).catch(warn)
      }
      if (!(await StorageService.get(key)) && isWanted) setBanner({...record, hide})
    }

    load().catch(warn)
    return () => {
      isWanted = false
      setBanner(undefined)
    }
  }, [filterId, prepId])

  return banner
}
