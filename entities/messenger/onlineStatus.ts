/*
 * Builds the Russian online text from a flag and a last-seen time, with the time's wording
 * supplied by the caller.
 */
import {convertDateToInformativeString, DATE_VIEW_MODES, lowerFirst} from '@vandro/utils'
import {USER_ONLINE_STATUSES} from './constants'

const ONLINE_TEXT = 'В сети'
const OFFLINE_TEXT = 'Не в сети'

/**
 * A missing or unknown status counts as offline.
 */
export const onlineStatusToBoolean = (status?: string | null) => status === USER_ONLINE_STATUSES.ONLINE

export const formatOnlineData =
  (formatTime: (lastOnlineTs: number | string) => string) =>
  (isOnline: boolean, lastOnlineTs?: number | string | null) => {
    if (isOnline) return ONLINE_TEXT
    // A time of 0 counts as missing, like null, and gives the offline text.
    return lastOnlineTs ? `${ONLINE_TEXT} ${formatTime(lastOnlineTs)}` : OFFLINE_TEXT
  }

/** Such as "В сети 5 минут назад". */
export const formatOnlineTimestamp = formatOnlineData(lastOnlineTs =>
  lowerFirst(convertDateToInformativeString(lastOnlineTs, DATE_VIEW_MODES.howLong)),
)
