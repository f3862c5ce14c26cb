/*
 * Draws an order's promotion as a title with a button, and carries out the action behind that
 * button. The view knows only its callback; OrderBlocks ties it to runBannerAction with the
 * order's id and the banner's action.
 */
import {ProfileSubscriptionsAnalytics} from '@vandro/analytics/features/ProfileSubscriptionsAnalytics'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {NAVIGATION, openUrl, rkeNavigation} from '@vandro/rke-navigation'
import {PromotionBannerActonType, type PromotionBannerData} from '~/entities/order'
import {Button, useTheme} from '~/shared/ui/uikit'
import {Icon24AbonementSolid} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView} from './BaseBlock'

export function PromotionBanner({
  banner,
  onButtonPress,
}: {
  banner?: PromotionBannerData
  onButtonPress(): void
}) {
  const {colors} = useTheme()
  const {title, button} = banner?.banner ?? {}
  // Covers a missing banner too. A title without a button isn't drawn.
  if (!button) return null
  return (
    <BaseBlock>
      <BaseParamView title={title?.text} leading={<Icon24AbonementSolid color={colors.purple500} />} />
      <Button variant="secondary" size="s" onPress={onButtonPress}>
        {button.text}
      </Button>
    </BaseBlock>
  )
}

/**
 * The press is reported first, whatever follows. A missing action, one of another type or a link
 * without a url ends there, with no navigation.
 */
export function runBannerAction(orderId: string, action: PromotionBannerData['action']) {
  DefaultAnalytics.orderCardSubscriptionsBannerPressed()
  if (action?.actionType === PromotionBannerActonType.NavigateToLink && action.url) {
    void openUrl(action.url, action.title)
  } else if (action?.actionType === PromotionBannerActonType.NavigateToSubscriptions) {
    rkeNavigation.goTo(NAVIGATION.ProfileSubscriptions, {orderId})
    ProfileSubscriptionsAnalytics.subscriptionsOpened('order')
  }
}
