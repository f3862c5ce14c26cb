import {useUpdateEffect} from '@vandro/hooks'
import {getAppLastHideDate, getAppLastOpenedDate} from '@vandro/ke-common/store/appSlice'
import {useAppSelector} from '@vandro/ke-common/store/hooks'

const LONG_ABSENCE_MS = 1_800_000

/** The date is empty until the app has first gone to the background. */
export const isLongAbsence = (appLastHideDate: string, now: number) =>
  appLastHideDate !== '' && now - Date.parse(appLastHideDate) > LONG_ABSENCE_MS

/** Tells at each return to the app whether the orders on the screen are out of date by now. */
export function useOnReturn(onReturn: (isAfterLongAbsence: boolean) => void) {
  const lastOpenedDate = useAppSelector(getAppLastOpenedDate)
  const lastHideDate = useAppSelector(getAppLastHideDate)
  useUpdateEffect(() => onReturn(isLongAbsence(lastHideDate, Date.now())), [lastOpenedDate])
}
