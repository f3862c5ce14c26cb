import {convertDateToInformativeString, DATE_VIEW_MODES, MILLISECONDS_IN_SECOND} from '@vandro/utils'

/** "Заказ оставлен 2 часа назад". */
export const getReadableDatetime = (prefix: string | undefined, seconds: number) =>
  (prefix ?? '') +
  convertDateToInformativeString(
    seconds * MILLISECONDS_IN_SECOND,
    DATE_VIEW_MODES.howLong,
    true,
    false,
  ).toLowerCase()
