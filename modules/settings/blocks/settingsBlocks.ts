// No screen reaches this: the settings load by `useSettingsGroup`.
import {useOnFirstRender} from '@vandro/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {usePrepSettingsPinfsScreenItemsQuery} from '../questionnaire/questionnaire.generated'
import {
  useGetPrepGeneralSettingsScreenItemsQuery,
  useGetPrepYourDataSettingsScreenItemsQuery,
} from './blocks.generated'
import {useNotificationsActions} from './notificationsOverview'

const loadingOf = ({isLoading, refetch}: {isLoading: boolean; refetch(): Promise<unknown>}) => ({
  isLoading,
  async refetch() {
    await refetch()
  },
})

export function useGeneralSettings() {
  const query = useGetPrepGeneralSettingsScreenItemsQuery(undefined)
  return {
    data: query.data?.getPrepGeneralSettingsScreenItems ?? [],
    ofertaNumber: query.data?.me?.profile?.ofertaNumber || null,
    ...loadingOf(query),
  }
}

export function useYourDataSettings() {
  const query = useGetPrepYourDataSettingsScreenItemsQuery(undefined)
  return {data: query.data?.getPrepDataSettingsScreenItems ?? [], ...loadingOf(query)}
}

/** The questionnaire's groups of fields. */
export function usePinfsBlocks() {
  const prepId = useAtomValue(profileIdAtom)
  const query = usePrepSettingsPinfsScreenItemsQuery({prepId}, {enabled: !!prepId})
  return {data: query.data?.prepSettingsPinfsScreenItems, ...loadingOf(query)}
}

/** Fills the cache with all blocks of the settings, once. A block that fails holds up no other. */
export function useEntireProfileSettingsData() {
  const {fetchOverview} = useNotificationsActions()
  const prepId = useAtomValue(profileIdAtom)
  const general = useGetPrepGeneralSettingsScreenItemsQuery(undefined, {enabled: false})
  const yourData = useGetPrepYourDataSettingsScreenItemsQuery(undefined, {enabled: false})
  const pinfs = usePrepSettingsPinfsScreenItemsQuery({prepId}, {enabled: false})
  const [isLoading, setIsLoading] = useState(false)

  useOnFirstRender(async () => {
    setIsLoading(true)
    const options = {throwOnError: true}
    const outcomes = await Promise.allSettled([
      general.refetch(options),
      fetchOverview(),
      yourData.refetch(options),
      pinfs.refetch(options),
    ])
    for (const [requestIdx, outcome] of outcomes.entries()) {
      if (outcome.status === 'fulfilled') continue
      logger.error(
        {msgData: {httpError: outcome.reason, requestIdx}, tags: [DomainEnum.KE_SETTINGS]},
        `${LogTags.Settings} Error on load some profile settings block`,
      )
    }
    setIsLoading(false)
  })

  return {isLoading}
}
