import {useMutation} from '@tanstack/react-query'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import type {DataOf} from '@vandro/network/mobileApi/mobileContract'
import {tomorrow} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useMemo, useState} from 'react'
import {ProfileWantsStatuses, profileAtom, saveWantsSetting} from '~/entities/ke-profile-entity'
import {dayText, withDay} from '~/platform/dateTimePicker/dayText'

/** The day on this phone's calendar: "2026-03-05". */
export const formatTillDate = (date?: Date) => (date ? dayText(date) : '')

/** Read as a day of this phone's calendar: `new Date` would take it for midnight in UTC. */
function readTillDate(text?: string | null) {
  const day = text?.match(/^\d{4}-\d\d-\d\d/)?.[0]
  return day ? withDay(new Date(), day) : tomorrow()
}

/** Whether new orders are taken and until when they are not: as last saved here, else as the profile says. */
export function useWantsSettings(onWantsUpdate: () => Promise<void>) {
  const profileStatus = useAtomValue(profileAtom)?.status
  const [savedStatus, setSavedStatus] = useState<{wants: number; activdate?: string | null}>()
  const {wants, activdate} = savedStatus ?? profileStatus ?? {}

  const saveWantsSettingMutation = useMutation({
    mutationFn: (data: DataOf<'setPrepWants'>) => savesOf('settings').add(() => saveWantsSetting(data)),
    onError: error =>
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_SETTINGS]}, 'Не удалось сохранить изменения wants'),
    onSuccess(answer, {active, activationDate}) {
      if (answer?.success !== true) return
      const {TAKES_ORDERS, DOESNT_TAKE_ORDERS} = ProfileWantsStatuses
      setSavedStatus({wants: active ? TAKES_ORDERS : DOESNT_TAKE_ORDERS, activdate: activationDate})
      void onWantsUpdate()
    },
  })

  // Android opens its dialog anew for every other moment.
  const tillDate = useMemo(() => readTillDate(activdate), [activdate])

  return {saveWantsSettingMutation, wantsStatus: wants, tillDate}
}
