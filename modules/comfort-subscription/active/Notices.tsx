import {useMount, useWriteOnce} from '@vandro/hooks'
import {LogTags} from '@vandro/ke-logger'
import {tryOpenLink} from '@vandro/utils-rn'
import {useSetAtom} from 'jotai'
import {
  type ComfortButton,
  type ComfortNotification,
  refetchComfortSubscription,
  useProlongateKePrepComfortSubscriptionMutation,
} from '~/entities/ke-profile-entity'
import {InfoBlock, showToast, TextActionWithLoader} from '~/shared/ui/uikit'
import {COMFORT_ACTION, getPrepId, logFailure} from '../comfortActions'
import {activeScreenEvents} from '../comfortAnalytics'
import {ServerIcon} from '../serverLooks'
import {isPaymentMethodModalVisible} from './paymentMethod/PaymentMethod'

export function Notices({notifications}: {notifications: ComfortNotification[]}) {
  const showPaymentMethods = useSetAtom(isPaymentMethodModalVisible)
  const [prolong, isProlonging] = useWriteOnce(prolongate)

  useMount(() => {
    for (const notice of notifications)
      activeScreenEvents.shown('notification', {
        widget_state: notice.title || notice.description,
        widget_state_extra: JSON.stringify(notice),
      })
  })

  function onPress({action, deeplink}: ComfortButton) {
    if (isProlonging) return
    if (action === COMFORT_ACTION.CHOOSE_PAYMENT_METHOD) showPaymentMethods(true)
    if (action === COMFORT_ACTION.PROLONGATE) void prolong()
    if (action === COMFORT_ACTION.OPEN_LINK && deeplink) tryOpenLink(deeplink)
    activeScreenEvents.interacted(action || 'notification')
  }

  return notifications.map(({title, description, type, icon, button}) => (
    <InfoBlock
      key={title}
      title={title ?? undefined}
      variant={type === 'ERROR' ? 'error' : 'warning'}
      icon={<ServerIcon name={icon} />}
      action={
        !!button && (
          <TextActionWithLoader loading={isProlonging} onPress={() => onPress(button)}>
            {button.text}
          </TextActionWithLoader>
        )
      }
    >
      {description}
    </InfoBlock>
  ))
}

/** Ends only when the notice that asked for it is gone, so that it can't be paid again. */
async function prolongate() {
  try {
    const answer = await useProlongateKePrepComfortSubscriptionMutation.fetcher({prepId: getPrepId()})()
    if (answer.prolongateKePrepComfortSubscription?.success) {
      showToast('Премиум продлён', {design: 'update'})
      return await refetchComfortSubscription()
    }
  } catch (error) {
    logFailure(error, `${LogTags.Profile}. Ошибка ручного продления подписки`)
    // It may be only the answer that was lost.
    await refetchComfortSubscription()
  }
  showToast('Не удалось оплатить', {design: 'danger'})
}
