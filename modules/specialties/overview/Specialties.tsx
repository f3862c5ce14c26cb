import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {getDefaultStore, useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {SpecialtiesBlockCode} from '~/entities/specialties'
import {fetchSpecialtiesOverview, profileScreenSpecialtiesOverviewAtom} from './fetchSpecialtiesOverview'
import {findBlock, Overview} from './Overview'

/** The profile's block of services. It is absent until the first overview has come, which the profile loads. */
export function Specialties() {
  const dispatch = useAppDispatch()
  const overview = useAtomValue(profileScreenSpecialtiesOverviewAtom)

  // The profile's load may have failed before there was a block.
  useEffect(() => {
    if (!getDefaultStore().get(profileScreenSpecialtiesOverviewAtom))
      void dispatch(fetchSpecialtiesOverview())
  }, [dispatch])

  if (!overview) return null

  const focusSearch = !findBlock(overview, SpecialtiesBlockCode.SPECIALTIES)?.details.length
  return (
    <Overview
      specialties={overview}
      onPress={() => rkeNavigation.goTo(NAVIGATION.SpecialtiesView, {focusSearch})}
    />
  )
}
