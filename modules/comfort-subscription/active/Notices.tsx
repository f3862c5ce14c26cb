import {useMount} from '@vandro/hooks'
import {mutationCall} from '@vandro/network/plainRequest'
import {tryOpenLink} from '@vandro/utils-rn'
import {useAtomValue, useSetAtom} from 'jotai'
import compact from 'lodash/compact'
import {
  type ComfortActiveScreen,
  type ComfortButton,
  type ComfortNotification,
  ProlongateKePrepComfortSubscriptionDocument,
  refetchComfortSubscription,
} from '~/entities/ke-profile-entity'
import {CHECKING_TEXT, PaymentType} from '~/entities/payment'
import {buyFromBalance, isPurchaseUnderWayAtom} from '~/modules/payment'
import {InfoBlock, showToast, TextActionWithLoader} from '~/shared/ui/uikit'
import {COMFORT_ACTION, getPrepId} from '../comfortActions'
import {activeScreenEvents} from '../comfortAnalytics'
import {ServerIcon} from '../serverLooks'
import {getPrechosenTariff} from '../tariffs/tariffRules'
import {useIsOfferOutdated} from '../useIsOfferOutdated'
import {isPaymentMethodModalVisible} from './paymentMethod/PaymentMethod'

/** What needs attention, and whether a payment is being checked. */
export function Notices({subscription}: {subscription: ComfortActiveScreen}) {
  const notifications = compact(subscription.notifications)
  const showPaymentMethods = useSetAtom(isPaymentMethodModalVisible)
  const isPurchaseUnderWay = useAtomValue(isPurchaseUnderWayAtom)
  const isOutdated = useIsOfferOutdated()

  useMount(() => {
    for (const notice of notifications)
      activeScreenEvents.shown('notification', {
        widget_state: notice.title || notice.description,
        widget_state_extra: JSON.stringify(notice),
      })
  })

  function onPress({action, deeplink}: ComfortButton) {
    if (isPurchaseUnderWay) return
    if (action === COMFORT_ACTION.CHOOSE_PAYMENT_METHOD) showPaymentMethods(true)
    if (action === COMFORT_ACTION.PROLONGATE)
      void prolongate(getPrechosenTariff(subscription.tariffList)?.price?.value)
    if (action === COMFORT_ACTION.OPEN_LINK) tryOpenLink(deeplink)
    activeScreenEvents.interacted(action || 'notification')
  }

  return (
    <>
      {notifications
        .filter(notice => !(isOutdated && asksToProlong(notice)))
        .map(({title, description, type, icon, button}) => (
          <InfoBlock
            key={title}
            title={title ?? undefined}
            variant={type === 'ERROR' ? 'error' : 'warning'}
            icon={<ServerIcon name={icon} />}
            action={
              !!button && (
                <TextActionWithLoader loading={isPurchaseUnderWay} onPress={() => onPress(button)}>
                  {button.text}
                </TextActionWithLoader>
              )
            }
          >
            {description}
          </InfoBlock>
        ))}
      {isPurchaseUnderWay && <InfoBlock title={CHECKING_TEXT} />}
    </>
  )
}

const asksToProlong = ({button}: ComfortNotification) => button?.action === COMFORT_ACTION.PROLONGATE

const TEXTS = {bought: 'Премиум продлён', notBought: 'Не удалось оплатить'}

const prolongate = (price?: number) =>
  buyFromBalance({
    price,
    paymentType: PaymentType.ZELKO_COMFORT_SUBSCRIPTION,
    requestFor: () => mutationCall(ProlongateKePrepComfortSubscriptionDocument, {prepId: getPrepId()}),
    onResult({success}) {
      showToast(success ? TEXTS.bought : TEXTS.notBought, {design: success ? 'update' : 'danger'})
      void refetchComfortSubscription()
    },
    reload: refetchComfortSubscription,
    texts: TEXTS,
  })
