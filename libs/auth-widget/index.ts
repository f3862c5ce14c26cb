export {useStrategyInfo} from './context/StrategyInfoProvider'
export {useErrors} from './context/useErrors'
export type * from './elements'
export {getSocNetFromLinkStrategy} from './engine/strategies'
export {textOfFrontError} from './errors/FrontError'
export {getClickhouseSubscribers} from './events/getClickhouseSubscribers'
export {getEmptySubscribers, type WidgetSubscribers} from './events/widgetEvents'
export {useAvailableStrategies} from './screens/useAvailableStrategies'
export {
  MobileIdStepContainer,
  MtsIdLoginStepContainer,
  MtsIdLogoutStepContainer,
  OAuthStepContainer,
  PhoneStepContainer,
  PinStepContainer,
  RegistrationImplementerStepContainer,
  RegistrationStepContainer,
  useOAuthStep,
  usePhoneStep,
  usePinStep,
  usePinStepSpecific,
  ValidatePinMobileIdStepContainer,
  YaAuthStepContainer,
} from './steps'
export {AuthCaptchaContainer} from './steps/AuthCaptchaContainer'
export {useSpecificStep} from './steps/useSpecificStep'
export type * from './types'
export {AuthWidget} from './widget/AuthWidget'
