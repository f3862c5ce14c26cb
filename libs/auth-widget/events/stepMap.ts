import type {StepKind} from '../types'

/** What the analytics events call each step. */
export const stepMap = {
  AuthStrategyStepFillPhone: 'phone',
  AuthStrategyStepValidatePincode: 'pin',
  AuthStrategyStepValidateMobileId: 'mobileId',
  AuthStrategyStepFillUserInfo: 'register',
  AuthStrategyStepImplementerFillUserInfoStep: 'register',
  AuthStrategyStepRequestSocNet: 'oauth',
  AuthStrategyStepRequestYandex: 'oauth',
  choose_auth_type: 'choose_auth_type',
  AuthStrategyStepRequestGoogle: 'oauth',
  AuthStrategyStepRequestSocNetImplicit: 'oauth',
  AuthStrategyStepLogoutMtsId: 'logoutMtsId',
  AuthStrategyStepLoginMtsId: 'loginMtsId',
  AuthStrategyStepValidatePinMobileId: 'validatePinMobileId',
  AuthStrategyStepMobileIdNotification: 'mobileId',
  AuthStrategyStepLoginWbId: 'wbId',
  AuthStrategyStepImplementerSuccessResetPassword: 'email',
} satisfies Record<StepKind | 'choose_auth_type', string>

/** Nothing for a kind of step that is newer than the widget. */
export const getEventStepId = (kind: keyof typeof stepMap | undefined): string | undefined =>
  kind && stepMap[kind]
