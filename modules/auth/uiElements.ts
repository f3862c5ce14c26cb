/*
 * Puts together the components that the auth widget draws, in one set for the phone login and one
 * for the password login. Both share the same frame and bring their own strategy selector. Only
 * the phone set adds steps for the code, the registration and the operators.
 */
import type {UiElements} from '~/libs/auth-widget'
import {WidgetWrapper} from './layout/WidgetWrapper'
import {ErrorFallback} from './steps/finish/ErrorFallback'
import {Fatal} from './steps/finish/Fatal'
import {Finish} from './steps/finish/Finish'
import {MobileIdNotificationStep} from './steps/operator/MobileIdNotificationStep'
import {MobileIdStep} from './steps/operator/MobileIdStep'
import {MtsIdLoginStep} from './steps/operator/MtsIdLoginStep'
import {MtsIdLogoutStep} from './steps/operator/MtsIdLogoutStep'
import {ValidatePinMobileIdStep} from './steps/operator/ValidatePinMobileIdStep'
import {LoginStrategySelector} from './steps/password/LoginStrategySelector'
import {StrategySelector} from './steps/phone/StrategySelector'
import {PinStep} from './steps/pin/PinStep'
import {RegistrationImplementerStep} from './steps/registration/RegistrationImplementerStep'

/**
 * Spread first in both sets, so an element named after it would replace the shared one.
 */
const frame = {ErrorFallback, WidgetWrapper, Finish, Fatal}

/**
 * MtsIdError has no component of its own and is drawn by Fatal.
 */
export const phoneElements: UiElements = {
  ...frame,
  StrategySelector,
  PinStep,
  RegistrationImplementerStep,
  MobileIdStep,
  ValidatePinMobileIdStep,
  MobileIdNotificationStep,
  MtsIdLoginStep,
  MtsIdLogoutStep,
  MtsIdError: Fatal,
}

export const passwordElements: UiElements = {...frame, StrategySelector: LoginStrategySelector}
