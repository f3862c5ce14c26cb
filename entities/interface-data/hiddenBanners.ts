// No screen reaches this.
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {noop} from '@vandro/utils'

const keyOf = (kind: string) => `hide-banner-${kind}`

const nowInSeconds = () => Date.now() / 1000

/** Hides a kind of banner for so many seconds, across restarts and log-outs. */
export function setHideBanner(kind: string, period: number) {
  const key = keyOf(kind)
  // Stores the end, not the start: at second 1000 a period of 60 writes 1060, and the reader needs
  // no period. The write is not awaited.
  StorageService.set(key, nowInSeconds() + period).catch(error =>
    logger.warn({msgData: {error}, tags: [DomainEnum.KE_CORE]}, `Ошибка при записи ${key} в хранилище`),
  )
}

export async function getIsBannerHidden(kind: string) {
  // A failed read gives undefined, like a missing mark, and the banner counts as visible.
  const hiddenUntil = await StorageService.get(keyOf(kind)).catch(noop)
  if (typeof hiddenUntil !== 'number') return false
  const isHidden = hiddenUntil > nowInSeconds()
  // The first check at or after the end clears the mark, without making the caller wait.
  if (!isHidden) StorageService.remove(keyOf(kind)).catch(noop)
  return isHidden
}
