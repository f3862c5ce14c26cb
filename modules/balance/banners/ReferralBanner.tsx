/*
 * Shows the referral offer and reports its view and its clicks under the same banner type and
 * page. The main press either opens the share dialog or follows a link, depending on whether there
 * is something to share; the second button only ever follows its own link.
 */
import {BannerAnalytics} from '@vandro/analytics/features/BannerAnalytics'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {openUrl} from '@vandro/rke-navigation'
import {getReferralBanner} from '~/entities/interface-data'
import {share} from '~/platform/share'
import type {ShareContent} from '~/platform/share/contract'
import {ViewportEntry} from '~/platform/viewportTracker'
import {Banner} from '~/shared/ui/uikit-rke/layout/Banner'

const BANNER = {banner_type: 'Referral', current_page: 'balance'}

const reportClick = (button?: string) => BannerAnalytics.bannerClick({...BANNER, button})

/**
 * A failure is logged and not thrown, so `invite` may get no share result and has to read it with
 * `?.`.
 */
const openShareScreen = (content: ShareContent) =>
  share.open(content).catch(error => {
    logger.error(
      {msgData: {error}, tags: [DomainEnum.KE_BALANCE]},
      `${LogTags.Balance} Не удалось поделиться реферальной ссылкой`,
    )
  })

/** The offer to invite a colleague. */
export function ReferralBanner() {
  const referral = useAppSelector(getReferralBanner)
  if (!referral) return null
  // What is left in `look` is spread onto `Banner`, so a new field of the data goes there unless
  // it is taken out here.
  const {link, secondaryLink, shareTitle, shareMessage, backgroundImage, ...look} = referral

  async function invite() {
    reportClick(look.buttonText)
    // Sharing needs both a title and a message; with either one missing, the link is opened
    // instead.
    if (!shareTitle || !shareMessage) return openUrl(link, look.title, false)
    const result = await openShareScreen({title: shareTitle, message: shareMessage})
    // A completed share that names its target counts as a second click, with the target in place
    // of the button's text.
    if (result?.action === 'sharedAction' && result.activityType) reportClick(result.activityType)
  }

  function openSecondaryLink() {
    reportClick(look.secondaryButtonText)
    if (secondaryLink) void openUrl(secondaryLink, look.title, false)
  }

  return (
    <ViewportEntry onEnter={() => BannerAnalytics.bannerView(BANNER)}>
      <Banner
        {...look}
        testID="ReferralBanner"
        backgroundImage={backgroundImage ? {uri: backgroundImage} : undefined}
        onPress={() => void invite()}
        onSecondaryButtonPress={openSecondaryLink}
      />
    </ViewportEntry>
  )
}
