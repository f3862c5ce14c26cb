// The screens. Start-up and log-out import their files from `session/`, which draws nothing.
export {AuthLoginScreen} from './AuthLoginScreen'
export {AuthScreen} from './AuthScreen'
export {OnboardingScreen} from './onboarding/OnboardingScreen'
