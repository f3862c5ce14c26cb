export {
  useBuyKePrepComfortSubscriptionMutation,
  useChangeKePrepComfortSubscriptionTariffMutation,
  useKePrepComfortSubscriptionPolicyLinkQuery,
  useProlongateKePrepComfortSubscriptionMutation,
  useSetKePrepComfortSubscriptionAutobillMutation,
  useSetKePrepComfortSubscriptionPaymentTypeMutation,
  useSetPrepPromotionListingToggleMutation,
} from './comfort/comfortActions.generated'
export * from './comfort/comfortRecords'
export {
  refetchComfortSubscription,
  usePrepComfortSubscriptionData,
} from './comfort/usePrepComfortSubscriptionData'
export {currentProfile} from './currentProfile'
export {GeneralSettingsAnalytics} from './GeneralSettingsAnalytics'
export {getPriceWithSpaces} from './getPriceWithSpaces'
export {loadProfile} from './loadProfile'
export {useNoticesWithActionBlock} from './notices/useNoticesWithActionBlock'
export * from './ProfileRecord'
export {ProfileService} from './ProfileService'
export * from './profileAtoms'
export {fetchProfile} from './profileRequests'
export {initializeProfileAtom, takeOverProfile} from './storedProfile'
