import {ApiV2Error} from './apiErrors'
import type {ApiV2File, AuthorizationPolicy} from './apiV2Types'
import {fetchKeApiV2} from './fetchKeApiV2'
import type {AnswerOf, FilePartOf, MobileMethod, WithData} from './mobileContract'

type Options<Method extends MobileMethod> = [
  file?: ApiV2File<FilePartOf<Method>> | null,
  policy?: AuthorizationPolicy,
]

/** A method of the mobile API as a function that gives its data, or throws the server's first error. */
export function apiV2RequestCreator<Method extends MobileMethod>(method: Method) {
  return async (...[data, file, policy]: WithData<Method, Options<Method>>): Promise<AnswerOf<Method>> => {
    const answer = await fetchKeApiV2(method, data, file, policy)
    const refusal = answer.errors?.[0]
    if (refusal) throw new ApiV2Error(refusal)
    return answer.data
  }
}
