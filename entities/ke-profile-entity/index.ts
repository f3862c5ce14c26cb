export {
  BuyKePrepComfortSubscriptionDocument,
  ChangeKePrepComfortSubscriptionTariffDocument,
  ProlongateKePrepComfortSubscriptionDocument,
  useKePrepComfortSubscriptionPolicyLinkQuery,
  useSetKePrepComfortSubscriptionAutobillMutation,
  useSetKePrepComfortSubscriptionPaymentTypeMutation,
  useSetPrepPromotionListingToggleMutation,
} from './comfort/comfortActions.generated'
export * from './comfort/comfortRecords'
export {
  fetchComfortSubscription,
  refetchComfortSubscription,
  usePrepComfortSubscriptionData,
} from './comfort/usePrepComfortSubscriptionData'
export {GeneralSettingsAnalytics} from './GeneralSettingsAnalytics'
export {fetchGeneralInfo, getGeneralInfoScreenItems} from './generalInfo'
export {getAvatarSource} from './getAvatarSource'
export {getPriceWithSpaces} from './getPriceWithSpaces'
export type {ProfileHeadInfoFragment as ProfileHeadInfo} from './headInfo.generated'
export {loadProfile, lookForRestore, noteSuspension} from './loadProfile'
export {
  type ProcessKeProfileHeadInfoNoticeActionMutationVariables as NoticeActionVariables,
  useKeProfileHeadInfoNoticesQuery,
  useProcessKeProfileHeadInfoNoticeActionMutation,
} from './notices/notices.generated'
export {useNoticesWithActionBlock} from './notices/useNoticesWithActionBlock'
export * from './ProfileRecord'
export {ProfileService, SettingsProfileService, saveWantsSetting} from './ProfileService'
export {useKePrepActivQuery, useKePrepHideAnketaNotificationMutation} from './profile.generated'
export {ProfileHeadInfoAnalytics, ProfileHeadInfoAvailableSharing} from './profileAnalytics'
export {
  avatarIsUploadingAtom,
  isLoadingSumSubApplicantDataAtom,
  minBalanceUnitAtom,
  orderBusyModalAtom,
  profileAtom,
  profileBalanceAtom,
  profileCurrencyAtom,
  profileHeadInfoAtom,
  profileIdAtom,
  profilePidAtom,
  profileRefundLinkAtom,
  profileScreenAtom,
  setRegistrationCompleted,
} from './profileAtoms'
export * from './profileCodes'
export {
  changeShownItem,
  ProfileContacts,
  reloadProfileItems,
  useProfileGeneralInfo,
  useProfileInfo,
  useSaveProfileItem,
} from './profileItemQueries'
export {getProfileLink, HOW_TO_ACHIVE_GREAT_BADGE_GUIDE_URL, WEB_KE_URL} from './profileLinks'
export {fetchProfile, HEAD_INFO, HeadInfo, ProfileHeadInfoService, sendAvatar} from './profileRequests'
export {SpecialtiesAnalytics} from './SpecialtiesAnalytics'
export {showSavingError} from './showSavingError'
export {initializeProfileAtom, takeOverProfile} from './storedProfile'
export * from './timePicker'
export {getPoioPpdocPreview, usePPDocImage} from './usePPDocImage'
