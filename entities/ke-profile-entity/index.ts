export {
  type ComfortEntryPoint,
  usePrepComfortSubscriptionData,
} from './comfort/usePrepComfortSubscriptionData'
export {currentProfile} from './currentProfile'
export {GeneralSettingsAnalytics} from './GeneralSettingsAnalytics'
export {loadProfile} from './loadProfile'
export {useNoticesWithActionBlock} from './notices/useNoticesWithActionBlock'
export * from './ProfileRecord'
export {ProfileService} from './ProfileService'
export * from './profileAtoms'
export {fetchProfile} from './profileRequests'
export {initializeProfileAtom, takeOverProfile} from './storedProfile'
