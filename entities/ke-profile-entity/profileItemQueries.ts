import {queryOptions, useMutation, useQuery} from '@tanstack/react-query'
import {queryCache, reloadShown} from '@vandro/ke-common/loading/queryCache'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import type {ProfileItemRecord, ProfileItemsScreen} from './ProfileRecord'
import {ProfileService} from './ProfileService'
import {profileScreenAtom} from './profileAtoms'

export const ProfileContacts = queryOptions({
  queryKey: ['getProfileContactsScreen'],
  queryFn: ProfileService.fetchProfileContacts,
})

const About = queryOptions({
  queryKey: ['getProfileAboutScreen'],
  queryFn: ProfileService.fetchProfileGeneralInfo,
})

/** After a save of an item. */
export const reloadProfileItems = () => Promise.all([reloadShown(ProfileContacts), reloadShown(About)])

/** Shows a saved change at once: the load after it may fail. */
export function changeShownItem(code: string, changes: Partial<ProfileItemRecord>) {
  const change = <Screen extends ProfileItemsScreen>(screen: Screen) => ({
    ...screen,
    items: screen.items.map(item => (item.code === code ? {...item, ...changes} : item)),
  })
  queryCache.setQueryData(ProfileContacts.queryKey, screen => screen && change(screen))
  queryCache.setQueryData(About.queryKey, screen => screen && change(screen))
  getDefaultStore().set(profileScreenAtom, screen => screen && change(screen))
}

/** The contacts screen: name, phone, e-mail and the like. */
export function useProfileInfo() {
  const {data, error, isLoading, isFetched, isFetching, refetch} = useQuery(ProfileContacts)
  return {
    profileInfo: data,
    profileInfoError: error,
    isLoadingProfileInfo: isLoading,
    /** Not while an answer of a former visit is being renewed: an editor would begin with what has changed since. */
    isFetchedProfileInfo: isFetched && !isFetching,
    refetchProfileInfo: refetch,
  }
}

/** The "about" screen. No screen reaches it. */
export function useProfileGeneralInfo() {
  const {data, isLoading, isFetched, refetch} = useQuery(About)
  return {
    profileGeneralInfo: data,
    isLoadingProfileGeneralInfo: isLoading,
    isFetchedProfileGeneralInfo: isFetched,
    refetchProfileGeneralInfo: refetch,
  }
}

/** No screen gives them: the editor awaits the answer. */
interface Callbacks {
  /** The server has refused the text and says why. A request that fails calls neither callback. */
  onError?(reason: string): void
  onSuccess?(): void
}

export function useSaveProfileItem({onError, onSuccess}: Callbacks = {}) {
  const saveProfileItemMutation = useMutation({
    mutationFn: ProfileService.saveProfileItem,
    onSuccess: answer => (answer?.error ? onError?.(answer.error) : onSuccess?.()),
    onError: error =>
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_PROFILE]},
        `${LogTags.Profile} Не удалось сохранить параметр анкеты`,
      ),
  })
  return {saveProfileItemMutation}
}
