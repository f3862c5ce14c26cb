import type {AuthStrategyStepPayload} from '@vandro/network/schema.generated'
import type {StepKind} from '../types'

/** The field of the payload that holds each step's answer. The gateway spells some with a capital and some without. */
export const stepToPayloadWrapperMapping = {
  AuthStrategyStepFillPhone: 'AuthStrategyStepRequestPhone',
  AuthStrategyStepValidatePincode: 'AuthStrategyStepValidatePin',
  AuthStrategyStepValidateMobileId: 'AuthStrategyStepValidateMobileId',
  AuthStrategyStepValidatePinMobileId: 'authStrategyStepValidatePinMobileId',
  AuthStrategyStepFillUserInfo: 'AuthStrategyStepFillUserInfo',
  AuthStrategyStepImplementerFillUserInfoStep: 'authStrategyImplementerStepFillUserInfo',
  AuthStrategyStepRequestGoogle: 'AuthStrategyStepRequestGoogle',
  AuthStrategyStepRequestSocNet: 'AuthStrategyStepRequestSocNet',
  AuthStrategyStepRequestSocNetImplicit: 'AuthStrategyStepRequestSocNetImplicit',
  AuthStrategyStepRequestYandex: 'AuthStrategyStepRequestYandex',
  AuthStrategyStepLoginMtsId: 'authStrategyStepLoginMtsId',
  AuthStrategyStepLogoutMtsId: 'authStrategyStepLogoutMtsId',
  AuthStrategyStepLoginWbId: 'authStrategyStepLoginWbId',
  AuthStrategyStepImplementerSuccessResetPassword: 'authStrategyStepImplementerSuccessResetPassword',
} as const satisfies Partial<Record<StepKind, keyof AuthStrategyStepPayload>>

type Fields = typeof stepToPayloadWrapperMapping

/** A kind of step with the answer that it takes. */
export type AnsweredStep = {
  [Kind in keyof Fields]: [kind: Kind, answer: NonNullable<AuthStrategyStepPayload[Fields[Kind]]>]
}[keyof Fields]
