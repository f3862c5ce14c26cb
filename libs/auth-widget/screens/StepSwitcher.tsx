/*
 * Picks the container for the step that the gateway sent, by its `__typename`. Containers that
 * work on the step's own fields receive it as a prop; the others are drawn without it.
 */
import {
  ImplementerSuccessResetPasswordStepContainer,
  MobileIdNotificationStepContainer,
  MobileIdStepContainer,
  MtsIdLoginStepContainer,
  MtsIdLogoutStepContainer,
  OAuthStepContainer,
  PhoneStepContainer,
  PinStepContainer,
  RegistrationImplementerStepContainer,
  RegistrationStepContainer,
  ValidatePinMobileIdStepContainer,
  YaAuthStepContainer,
} from '../steps'
import type {Step} from '../types'
import {UnsupportedStep} from './UnsupportedStep'

export function StepSwitcher({step}: {step?: Step | null}) {
  // No step is an ordinary state and draws nothing, without an error.
  if (!step) return null
  switch (step.__typename) {
    case 'AuthStrategyStepFillPhone':
      return <PhoneStepContainer step={step} />
    case 'AuthStrategyStepFillUserInfo':
      return <RegistrationStepContainer step={step} />
    case 'AuthStrategyStepImplementerFillUserInfoStep':
      return <RegistrationImplementerStepContainer />
    case 'AuthStrategyStepImplementerSuccessResetPassword':
      return <ImplementerSuccessResetPasswordStepContainer />
    // These four share one container, though `stepMap` reports the first three as 'oauth' and the
    // last as 'wbId'. Yandex is 'oauth' there too, but has a container of its own below.
    case 'AuthStrategyStepRequestSocNet':
    case 'AuthStrategyStepRequestSocNetImplicit':
    case 'AuthStrategyStepRequestGoogle':
    case 'AuthStrategyStepLoginWbId':
      return <OAuthStepContainer />
    case 'AuthStrategyStepValidatePincode':
      return <PinStepContainer step={step} />
    // Easily confused with two others: `ValidatePinMobileId` and `MobileIdNotification` have their
    // own containers, and the latter shares the event name 'mobileId' with this one.
    case 'AuthStrategyStepValidateMobileId':
      return <MobileIdStepContainer step={step} />
    case 'AuthStrategyStepValidatePinMobileId':
      return <ValidatePinMobileIdStepContainer step={step} />
    case 'AuthStrategyStepRequestYandex':
      return <YaAuthStepContainer step={step} />
    case 'AuthStrategyStepLoginMtsId':
      return <MtsIdLoginStepContainer step={step} />
    case 'AuthStrategyStepLogoutMtsId':
      return <MtsIdLogoutStepContainer />
    case 'AuthStrategyStepMobileIdNotification':
      return <MobileIdNotificationStepContainer step={step} />
    // Reached by a kind that has no case above. The compiler doesn't ask for a case when a kind is
    // added to the types, because `UnsupportedStep` takes any `__typename`; `stepMap` does fail to
    // compile until it has the new kind.
    default:
      return <UnsupportedStep step={step} />
  }
}
