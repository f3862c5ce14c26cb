import {DomainEnum, logger} from '@vandro/ke-logger'
import {JsonStorage} from './JsonStorage'

const APP_OPEN_COUNT_KEY = 'APP_OPEN_COUNT_KEY'

/** How often the app has been started on this installation. */
export const getOpenCount = async () => Math.trunc(Number(await JsonStorage.getItem(APP_OPEN_COUNT_KEY))) || 0

export async function incrementOpenCount() {
  // Installed apps hold the count as a text.
  JsonStorage.saveItem(APP_OPEN_COUNT_KEY, String((await getOpenCount()) + 1)).catch(error =>
    logger.warn(
      {msgData: {error}, tags: [DomainEnum.KE_CORE]},
      'Ошибка при записи APP_OPEN_COUNT_KEY в хранилище',
    ),
  )
}
