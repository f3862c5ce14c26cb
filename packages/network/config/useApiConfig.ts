/*
 * Reads the API configuration through the query cache and replaces it through a mutation.
 */
import {useMutation, useQuery, useQueryClient} from '@tanstack/react-query'
import {API_CONFIG_KEY, getApiConfig, setApiConfig} from './apiConfig'

const queryKey = ['keyValueStore', API_CONFIG_KEY]

export function useApiConfig() {
  return useQuery({
    queryKey,
    queryFn: getApiConfig,
    staleTime: Number.POSITIVE_INFINITY,
  })
}

/** @unreached */
export function useSetApiEndpoints() {
  const queryCache = useQueryClient()
  return useMutation({
    mutationFn: setApiConfig,
    // The cached entry never goes stale by itself, so a truthy result has to refetch it.
    onSuccess: config => config && queryCache.refetchQueries({queryKey}),
  })
}
