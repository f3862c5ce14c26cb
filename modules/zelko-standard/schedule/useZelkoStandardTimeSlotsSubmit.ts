/*
 * Carries a press of the button from the form to the server. The form is validated first, then an
 * unchanged schedule just closes the sheet, and a changed one goes to the mutation. A refusal ends
 * in a toast, a success in the response screen and a refreshed list of orders. The save runs under
 * the `SCHEDULE` key, the same one by which the form looks up the sent value.
 */
import {useIsMounted} from '@vandro/hooks'
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {reloadShown} from '@vandro/ke-common/loading/queryCache'
import {REFUSED} from '@vandro/ke-common/saving/savesOf'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import type {KePrepZelkoStandardWorkIntervalInput} from '@vandro/network/schema.generated'
import {openPortal} from '@vandro/rke-navigation'
import {useAtomValue, useSetAtom} from 'jotai'
import {refreshOrdersList} from '~/entities/ke-orders-entity'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {ZELKO_STANDART_RESPONSE_SCREEN} from '../portalNames'
import {showFailure} from '../showFailure'
import {
  useKePrepZelkoStandardQuery,
  useSetKePrepZelkoStandardWorkIntervalsMutation,
} from './schedule.generated'
import {responseScreenDataAtom} from './scheduleAtoms'
import {intervalsOf, isSameSchedule} from './scheduleForm'
import {SCHEDULE, type useScheduleForm} from './useScheduleForm'

/** "Готово" of the schedule: it checks, saves and shows the server's answer. */
export function useZelkoStandardTimeSlotsSubmit(
  {form, workSchedule, validateForm}: ReturnType<typeof useScheduleForm>,
  close: () => void,
) {
  const prepId = useAtomValue(profileIdAtom)
  const setResponse = useSetAtom(responseScreenDataAtom)
  const isMounted = useIsMounted()
  const {mutateAsync} = useSetKePrepZelkoStandardWorkIntervalsMutation()

  // The profile id comes as an argument beside the intervals, so a save uses the one read at the
  // press and not that of a later render.
  const [save, isLoading] = useRetriedSave(
    async (workIntervals: KePrepZelkoStandardWorkIntervalInput[], id: string) => {
      const data = await mutateAsync({prepId: id, workIntervals})
      const answer = data?.setKePrepZelkoStandardWorkIntervals
      if (!answer?.success) {
        showFailure(answer?.description)
        // The refusal has already been shown; `REFUSED` is returned only when the sheet is gone by
        // then.
        return isMounted() ? undefined : REFUSED
      }

      // Stored before the portal opens, so the answer is there when the response screen is drawn.
      setResponse(answer)
      void refreshOrdersList({checkNetworkConnection})
      // The response sheet goes with this one: without it, its route would be an empty layer over the app.
      if (isMounted()) openPortal(ZELKO_STANDART_RESPONSE_SCREEN)
    },
    SCHEDULE,
    {reload: () => reloadShown({queryKey: useKePrepZelkoStandardQuery.getKey(undefined)})},
  )

  function onPressSubmit() {
    if (!validateForm() || !prepId) return
    const intervals = intervalsOf(form)
    // With `workSchedule` undefined there is nothing valid to compare with, so the intervals are
    // sent even if they equal the record. The comparison ignores the order in which days were
    // picked.
    if (workSchedule && isSameSchedule(intervals, workSchedule)) close()
    else save(intervals, prepId)
  }

  return {onPressSubmit, isLoading}
}
