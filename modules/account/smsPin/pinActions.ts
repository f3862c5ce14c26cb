import {measure, PerfKeysPhoneEditor, PerfKeysSmsPin} from '@vandro/analytics/performance'
import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import type {PinActionResult} from '@vandro/network/schema.generated'
import {atom, type PrimitiveAtom} from 'jotai'
import {
  type ChangePrepsPhoneMutationVariables,
  type RequestCodeForPrepActionMutationVariables,
  usechangePrepsPhoneMutation,
  userequestCodeForPrepActionMutation,
  usevalidateOldPrepsPhoneMutation,
} from './pinActions.generated'

/** The refusal of a code for a profile that has no phone. */
export const NO_PHONE = 'NoPhone'

/** Of the last request for a code, and of the change of the phone. */
export const smsPinRequestLoadingStateAtom = accountAtom(LoadingState.UNKNOWN)
/** Of the last check of the old phone's code. */
export const smsPinValidatingLoadingStateAtom = accountAtom(LoadingState.UNKNOWN)
/** The refusal of the last action. */
export const smsPinErrorAtom = accountAtom<PinActionResult | null>(null)
/** The failure of the last action that got no answer. */
export const smsPinFailureAtom = accountAtom<unknown>(undefined)

interface PinAction<Variables> {
  mark: string
  stateAtom: PrimitiveAtom<LoadingState>
  send(variables: Variables): Promise<PinActionResult | null | undefined>
  failure: {message: string; tag: DomainEnum}
}

/** Its write resolves to the server's answer, a refusal too, and to nothing when there is none for this account. */
const pinActionAtom = <Variables>({mark, stateAtom, send, failure}: PinAction<Variables>) =>
  atom(null, async (_get, set, variables: Variables) => {
    const account = watchAccount()
    set(stateAtom, LoadingState.LOADING)
    set(smsPinErrorAtom, null)
    try {
      const result = await measure(mark, () => send(variables))
      if (!result) throw new Error('The answer has no result')
      set(smsPinErrorAtom, result.success ? null : result)
      set(stateAtom, LoadingState.SUCCESS)
      return result
    } catch (error) {
      if (!account.isCurrent()) return
      set(stateAtom, LoadingState.ERROR)
      set(smsPinFailureAtom, error)
      logger.error({msgData: {error}, tags: [failure.tag]}, failure.message)
    }
  })

export const requestCodeAtom = pinActionAtom({
  mark: PerfKeysSmsPin.RequestSmsPin,
  stateAtom: smsPinRequestLoadingStateAtom,
  send: async (variables: RequestCodeForPrepActionMutationVariables) =>
    (await userequestCodeForPrepActionMutation.fetcher(variables)()).requestCodeForPrepAction,
  failure: {message: `${LogTags.SmsPin} Unable to request code`, tag: DomainEnum.KE_CORE},
})

export const validateOldPhoneAtom = pinActionAtom({
  mark: PerfKeysSmsPin.ValidateOldPhone,
  stateAtom: smsPinValidatingLoadingStateAtom,
  send: async (variables: {pin: number}) =>
    (await usevalidateOldPrepsPhoneMutation.fetcher(variables)()).validateOldPrepsPhone,
  failure: {message: `${LogTags.SmsPin} Unable to validate code`, tag: DomainEnum.KE_CORE},
})

export const changePhoneAtom = pinActionAtom({
  mark: PerfKeysPhoneEditor.ChangePhone,
  stateAtom: smsPinRequestLoadingStateAtom,
  send: async (variables: ChangePrepsPhoneMutationVariables) =>
    (await usechangePrepsPhoneMutation.fetcher(variables)()).changePrepsPhone,
  failure: {message: `${LogTags.PhoneEditor} Unable to request change code`, tag: DomainEnum.KE_SETTINGS},
})
