import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {ProfileSubscriptionsAnalytics} from '@vandro/analytics/features/ProfileSubscriptionsAnalytics'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {getBalanceModal, getSuccessPaymentModal, setKeForm} from '@vandro/ke-common/store/shutters'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {NBSP, noop} from '@vandro/utils'
import {SettingsProfileService} from '~/entities/ke-profile-entity'
import {alert} from '~/platform/alert'
import type {PageHandler} from './DeepLinkHandlingStrategy'
import {getCurrentScreen} from './openScreens'

const {goTo} = rkeNavigation

export const handleOrdersDeepLink: PageHandler<'orders'> = async (link, {dispatch}) => {
  if (link.emailConfirm) return confirmEmail(link.emailConfirm, dispatch)
  goTo(NAVIGATION.AuthorizedStack)
  goTo(NAVIGATION.OrdersList, {
    fromPage: link.fromSection,
    msgType: link.msgType,
    openTimeslotsModal: Boolean(link.openTimeslotsModal),
  })
}

async function confirmEmail(moderationId: string, dispatch: AppDispatch): Promise<void> {
  const answer = await SettingsProfileService.confirmEmail(moderationId).catch(error => {
    // Whoever has followed the link of a letter would take silence for a confirmation.
    const onPressRetry = () => void confirmEmail(moderationId, dispatch).catch(noop)
    dispatch(showRetryAlert({error, onPressRetry}))
    throw error
  })
  if (answer?.alert) {
    const {title, message, buttonText} = answer.alert
    alert.show({title: title ?? '', message: message ?? '', buttons: [{text: buttonText || 'ОК'}]})
  }
  goTo(NAVIGATION.AuthorizedStack)
  goTo(NAVIGATION.Profile, {})
}

export const handleOrdersMapDeepLink: PageHandler<'orders_map'> = ({coordinates}) => {
  goTo(NAVIGATION.OrdersList, {})
  goTo(NAVIGATION.OrdersMap, {coordinates})
}

/**
 * A bank's page comes back with this link, and going to the tab would close all that lies above it: a bid form with what
 * was typed, or the card or the subscription that the money is for.
 */
export const handleBalanceDeepLink: PageHandler<'balance'> = async (_link, {getState}) => {
  const isTopUpShown = getBalanceModal(getState()).isVisible || getSuccessPaymentModal(getState()).isVisible
  // Somebody waits for the end of a bank's page.
  const isBankPageShown = Boolean((await getCurrentScreen())?.params.onUnmount)
  const mayStayOnCard = isTopUpShown || isBankPageShown
  const stays = [
    NAVIGATION.BidOrder,
    NAVIGATION.BidOrderForChat,
    NAVIGATION.FillUpBalance,
    ...(mayStayOnCard ? [NAVIGATION.OrderDetails] : []),
  ]
  if (!(await rkeNavigation.isAnyOpen(...stays))) return goTo(NAVIGATION.Balance)

  if (isBankPageShown) return rkeNavigation.back()
  if (!isTopUpShown) goTo(NAVIGATION.FillUpBalance)
}

export function handleSubscriptionsDeepLink() {
  ProfileSubscriptionsAnalytics.subscriptionsOpened('deeplink')
  goTo(NAVIGATION.ProfileSubscriptions, {})
}

export const handlePremiumSubscriptionDeeplink: PageHandler<'premium_subscription'> = params => {
  PremiumSubscriptionAnalytics.premiumEntryPointClick({from_page: 'deeplink'})
  goTo(NAVIGATION.PremiumSubscriptions, {...params, from_page: 'deeplink'})
}

export const handleSupportChatDeepLink: PageHandler<'support_chat'> = ({from_page, order_question, call}) =>
  goTo(NAVIGATION.SupportChat, {
    presetMessageText: order_question ? `Здравствуйте! У меня вопрос по заказу ${order_question}.` : '',
    fromPage: from_page,
    orderId: order_question ?? '',
    call,
  })

export const handleKeFormsDeepLink: PageHandler<'ke_forms'> = ({isPage, ...form}, {dispatch}) => {
  if (!form.type) logger.error({tags: [DomainEnum.KE_CORE]}, 'KeForms deeplink: no type passed')
  else if (isPage) goTo(NAVIGATION.KeForms, form)
  else dispatch(setKeForm(form))
}

export const handleInAppCallDeepLink = () =>
  alert.show({
    title: `Звонки через приложение больше не${NBSP}доступны`,
    message:
      `Вы${NBSP}можете по-прежнему общаться с${NBSP}клиентами в${NBSP}чате приложения ` +
      `или по${NBSP}телефону${NBSP}— после обмена контактами.`,
  })

export async function handleOnboardingDeepLink() {
  if (!(await AuthTokenService.getAccessToken())) goTo(NAVIGATION.AuthStack)
}
