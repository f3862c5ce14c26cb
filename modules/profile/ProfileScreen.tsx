import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useForegroundEffect} from '@vandro/utils-rn'
import {useEffect} from 'react'
import {fetchInterfaceData} from '~/entities/interface-data'
import {loadProfile, ProfileContacts, useKeProfileHeadInfoNoticesQuery} from '~/entities/ke-profile-entity'
import {OioRecords} from '~/modules/experience'
import {GeoSettingsScreen} from '~/modules/geo'
import {usePortfolioFacade} from '~/modules/portfolio'
import {fetchSpecialtiesOverview} from '~/modules/specialties'
import {Profile} from './page/Profile'

/** Asks again for what a block on the page has asked, unless its answer is fresh. A failure stays in the query. */
const refetchIfStale = (queryKey: readonly unknown[]) =>
  queryCache.refetchQueries({queryKey, stale: true}, {cancelRefetch: false})

interface Props {
  /** Starts what a suspended profile has gone without: pushes and the position's tracking. */
  onRestored(): Promise<void>
}

/** The profile tab. What its blocks show is edited on other screens and on the site, so each return reloads it. */
export function ProfileScreen({onRestored}: Props) {
  const dispatch = useAppDispatch()
  const {params} = useRkeRoute<'profileScreen'>()
  const navigation = useRkeNavigation()
  const portfolio = usePortfolioFacade()

  const reload = usePersistCallback((isSilent: boolean) => {
    void dispatch(loadProfile({isSilent}))
    void portfolio.refetchData()
    void refetchIfStale(ProfileContacts.queryKey)
    void refetchIfStale(OioRecords.queryKey)
    void refetchIfStale(GeoSettingsScreen.queryKey)
    void refetchIfStale(useKeProfileHeadInfoNoticesQuery.getKey(undefined))
    void dispatch(fetchSpecialtiesOverview())
  })
  useFocusEffect(usePersistCallback(() => reload(false)))
  useForegroundEffect(usePersistCallback(() => navigation.isFocused() && reload(true)))

  const resumeIfRestored = usePersistCallback(async () => {
    if (!params?.shouldRefetchProfileMount) return
    const account = watchAccount()
    await dispatch(loadProfile({withScreen: false}))
    if (account.isCurrent()) await dispatch(fetchInterfaceData())
    if (account.isCurrent()) await onRestored()
  })
  useEffect(() => void resumeIfRestored(), [resumeIfRestored])

  return <Profile />
}
