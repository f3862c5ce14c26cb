import {useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {useState} from 'react'
import {ProfileService, showSavingError} from '~/entities/ke-profile-entity'
import {type ProfileStatsProfilesInfoQuery, useProfileStatsProfilesInfoQuery} from './responses.generated'
import {reportSwitched} from './responsesAnalytics'

const PROFILE_STATS_RESPONSES_SETTING_CODE = 'viz'

const areOffersOn = (answer?: ProfileStatsProfilesInfoQuery) =>
  answer?.profiles?.[0]?.visibility === 'PROFILE_VISIBILITY_ON'

/** The setting that lets clients send offers. */
export function useResponsesSettingsControls(prepId: string) {
  const {data, isLoading, refetch} = useProfileStatsProfilesInfoQuery({id: prepId}, {enabled: !!prepId})
  const areOffersOff = !!data && !areOffersOn(data)

  // Outside a save the switch follows the answers: the first one may be an old one from the cache.
  const [askedPosition, setAskedPosition] = useState<boolean>()
  // Who has just turned offers off needs no warning of it.
  const [hasTurnedOff, setHasTurnedOff] = useState(false)

  const [actionButtonHandler, isBusy] = useWriteOnce(async (isAskedOn: boolean) => {
    const account = watchAccount()
    setAskedPosition(isAskedOn)
    if (!isAskedOn) setHasTurnedOff(true)
    try {
      await savesOf('settings').add(() =>
        ProfileService.saveSettingsToggleState(PROFILE_STATS_RESPONSES_SETTING_CODE, isAskedOn),
      )
    } catch (error) {
      if (!account.isCurrent()) return
      logger.error({error, tags: [DomainEnum.KE_PROFILE_STATS]}, 'Failed to save the offers setting')
      setAskedPosition(undefined)
      showSavingError()
      // Perhaps only the answer was lost.
      void refetch()
      return
    }

    // The server may take the call and still leave the setting as it was. A failed read gives the answer before.
    const isOn = areOffersOn((await refetch()).data)
    if (!account.isCurrent()) return
    setAskedPosition(undefined)
    reportSwitched({isAskedOn, isOn})
  })

  return {
    isProfilesInfoLoading: isLoading,
    isSwitcherDisabled: isLoading || isBusy || data?.profiles?.[0]?.visibilityToggleIsEnable !== true,
    isSwitcherChecked: askedPosition ?? areOffersOn(data),
    isDisabledResponsesAlertVisible: areOffersOff && !hasTurnedOff,
    isDisabledResponsesAlertVisibleSummary: areOffersOff,
    actionButtonHandler,
  }
}
