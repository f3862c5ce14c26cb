export {AuthLoginScreen} from './AuthLoginScreen'
export {AuthScreen} from './AuthScreen'
export {OnboardingScreen} from './onboarding/OnboardingScreen'
export {AuthService, type ProfileMe} from './session/AuthService'
export {initAuthAfterSuccessAuth} from './session/initAuthAfterSuccessAuth'
export {leaveAccount} from './session/leaveAccount'
export {logOut} from './session/logOut'
export {setAnalyticsUser} from './session/setAnalyticsUser'
export {startPositionTracking} from './session/startPositionTracking'
export {startRegistration} from './session/startRegistration'
export {
  navigateToSumSubScreen,
  navigateToSumSubScreenIfAvailable,
} from './verification/navigateToSumSubScreen'
