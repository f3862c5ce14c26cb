export {
  type ComfortEntryPoint,
  usePrepComfortSubscriptionData,
} from './comfort/usePrepComfortSubscriptionData'
export {loadProfile} from './loadProfile'
export {useNoticesWithActionBlock} from './notices/useNoticesWithActionBlock'
export * from './ProfileRecord'
export * from './profileAtoms'
export {fetchProfile} from './profileRequests'
export {initializeProfileAtom, takeOverProfile} from './storedProfile'
