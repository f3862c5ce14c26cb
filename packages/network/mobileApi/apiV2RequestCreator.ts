import {ApiV2Error} from './apiErrors'
import type {ApiV2File, AuthorizationPolicy} from './apiV2Types'
import {fetchKeApiV2} from './fetchKeApiV2'

/** A method of the mobile API as a function that gives its data, or throws the server's first error. */
export function apiV2RequestCreator<Result = unknown, Data extends object = object>(method: string) {
  return async (data?: Data, file?: ApiV2File | null, policy?: AuthorizationPolicy): Promise<Result> => {
    const answer = await fetchKeApiV2<Result>(method, data, file, policy)
    const refusal = answer.errors?.[0]
    if (refusal) throw new ApiV2Error(refusal)
    return answer.data
  }
}
