import {useMutation, useQuery} from '@tanstack/react-query'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {ProfileService} from './ProfileService'

/** The contacts screen: name, phone, e-mail and the like. */
export function useProfileInfo() {
  const {data, error, isLoading, isFetched, refetch} = useQuery({
    queryKey: ['getProfileContactsScreen'],
    queryFn: ProfileService.fetchProfileContacts,
  })
  return {
    profileInfo: data,
    profileInfoError: error,
    isLoadingProfileInfo: isLoading,
    isFetchedProfileInfo: isFetched,
    refetchProfileInfo: refetch,
  }
}

/** The "about" screen. */
export function useProfileGeneralInfo() {
  const {data, isLoading, isFetched, refetch} = useQuery({
    queryKey: ['getProfileAboutScreen'],
    queryFn: ProfileService.fetchProfileGeneralInfo,
  })
  return {
    profileGeneralInfo: data,
    isLoadingProfileGeneralInfo: isLoading,
    isFetchedProfileGeneralInfo: isFetched,
    refetchProfileGeneralInfo: refetch,
  }
}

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
