// No screen reaches this: `ProfileScreen` reloads what its blocks show.
import {useQuery} from '@tanstack/react-query'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {useEffect, useState} from 'react'
import {fetchGeneralInfo, HeadInfo} from '~/entities/ke-profile-entity'
import {fetchOio} from '~/modules/experience'
import {fetchGeoSettingsHintPlaces, fetchGeoSettingsScreen} from '~/modules/geo'
import {fetchSpecialtiesOverview} from '~/modules/specialties'

/** Loads every block of the profile side by side, once. A block that fails is logged and stops no other. */
export function useEntireProfileData() {
  const dispatch = useAppDispatch()
  const {refetch} = useQuery({...HeadInfo, enabled: false})
  const [isLoading, setLoading] = useState(true)

  useEffect(() => {
    void Promise.allSettled([
      refetch(),
      dispatch(fetchGeneralInfo()),
      dispatch(fetchOio()),
      dispatch(fetchGeoSettingsScreen()),
      dispatch(fetchGeoSettingsHintPlaces()),
      dispatch(fetchSpecialtiesOverview()),
    ]).then(results => {
      for (const [index, result] of results.entries()) {
        if (result.status === 'fulfilled') continue
        logger.error(
          {error: {type: result.reason}, msgData: {result, index}, tags: [DomainEnum.KE_PROFILE]},
          `${LogTags.Profile} Error on load some profile block`,
        )
      }
      setLoading(false)
    })
  }, [dispatch, refetch])

  return {isLoading}
}
