import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {NAVIGATION, openUrl, rkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import debounce from 'lodash/debounce'
import {useEffect, useRef} from 'react'
import {
  PROFILE_BD,
  PROFILE_PHONE,
  PROFILE_WEB_VIEW,
  type ProfileItemRecord,
  useProfileInfo,
  WEB_KE_URL,
} from '~/entities/ke-profile-entity'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {PROFILE_ITEM_GRADES} from '../constants'
import {ProfileItem} from '../rows/ProfileItem'
import {RowList} from '../rows/RowList'

const LOG_DELAY_MS = 1000

const tags = [DomainEnum.KE_PROFILE]

// The logs know the section's code by this spelling.
const logMissingSection = debounce(
  (msgData: {preopendSectionCode: string; itemCodes: string[]}) =>
    logger.error({msgData, tags}, `${LogTags.Settings} Missing section to preopen on ProfileInfoScreen.`),
  LOG_DELAY_MS,
)

const logMissingProfileInfo = debounce(
  () => logger.error({tags}, `${LogTags.Settings} Missing profile info on ProfileInfoScreen.`),
  LOG_DELAY_MS,
)

/** The specialist's contacts and personal data; each row leads to where it is changed. */
export function ProfileInfoScreen() {
  const {preopenedSectionCode} = useRkeRoute<'profileInfoScreen'>().params ?? {}
  const dispatch = useAppDispatch()
  const {profileInfo, profileInfoError, isLoadingProfileInfo, isFetchedProfileInfo, refetchProfileInfo} =
    useProfileInfo()

  useEffect(() => {
    if (profileInfoError && !profileInfo)
      dispatch(showReloadAlert(profileInfoError, () => void refetchProfileInfo()))
  }, [dispatch, profileInfo, profileInfoError, refetchProfileInfo])

  // A save in the opened section reloads the record, which must not open that section again; nor one over a section that
  // the specialist has opened meanwhile.
  const openedCode = useRef<string>(undefined)
  useEffect(() => {
    if (!isFetchedProfileInfo || !preopenedSectionCode || openedCode.current === preopenedSectionCode) return
    if (!profileInfo) return logMissingProfileInfo()
    const {items} = profileInfo
    const item = items.find(({code}) => code === preopenedSectionCode)
    if (item) {
      openedCode.current = preopenedSectionCode
      openItem(item)
    } else {
      logMissingSection({preopendSectionCode: preopenedSectionCode, itemCodes: items.map(({code}) => code)})
    }
  }, [isFetchedProfileInfo, profileInfo, preopenedSectionCode])

  function press(item: ProfileItemRecord) {
    openedCode.current = preopenedSectionCode
    openItem(item)
  }

  if (isLoadingProfileInfo) return <CustomActivityIndicator />
  if (!profileInfo) return null
  return (
    <RowList>
      {profileInfo.items.map(item => (
        <ProfileItem key={item.code + item.title} {...item} collapse onClick={() => press(item)} />
      ))}
    </RowList>
  )
}

function openItem(item: ProfileItemRecord) {
  switch (item.code) {
    case PROFILE_ITEM_GRADES:
    case PROFILE_WEB_VIEW:
      return openKeUrl(item.extra?.link, item.title)
    case PROFILE_PHONE:
      return rkeNavigation.goTo(NAVIGATION.PhoneEditor)
    case PROFILE_BD:
      return rkeNavigation.goTo(NAVIGATION.BdtEditor, {item})
    default:
      return rkeNavigation.goTo(NAVIGATION.ProfileInfoEdit, {item})
  }
}

function openKeUrl(link: string | undefined, title: string) {
  if (!link) logger.error({msgData: {title}, tags}, `${LogTags.Profile} Пришёл пустой link в вебвью профиля`)
  void openUrl(link || WEB_KE_URL, title)
}
