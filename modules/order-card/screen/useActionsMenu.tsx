/*
 * Keeps the open state of the menu and derives its items from the order's actions. Choosing an
 * item hides the menu and dispatches its form, while opening and closing through the returned
 * methods also report an event.
 */
import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useMemo, useState} from 'react'
import {type AdditionalAction, OrderAnalytics} from '~/entities/order'
import {Icon24AlertCircle} from '~/shared/ui/uikit/icons'
import {openOrderForm} from '../openOrderForm'

export type ActionsMenu = ReturnType<typeof useActionsMenu>

/** The "Действия" menu: the server forms that an order offers. */
export function useActionsMenu(orderId: string, actions?: AdditionalAction[], extraData?: EventParams) {
  const dispatch = useAppDispatch()
  const [isVisible, setIsVisible] = useState(false)

  // Rebuilt when the actions change, so a press uses the form that the server named last. The id
  // is the position after filtering: with a call first and a form second, the form gets 0.
  const items = useMemo(
    () =>
      (actions ?? [])
        .filter(({action}) => action?.type === 'keForm')
        .map(({title, action}, id) => ({
          id,
          title,
          rightComponent: <Icon24AlertCircle />,
          onPress() {
            // Hides the menu directly: going through onClose would report a choice as a closing.
            setIsVisible(false)
            dispatch(openOrderForm(action?.keFormType, action?.refId))
          },
        })),
    [actions, dispatch],
  )

  return {
    items,
    isVisible,
    open() {
      setIsVisible(true)
      // The extra data is spread last, so a key it shares with the event wins.
      OrderAnalytics.OrderMoreButtonClick({order_id: orderId, ...extraData})
    },
    onClose() {
      setIsVisible(false)
      OrderAnalytics.OrderMoreButtonClosed({order_id: orderId, ...extraData})
    },
  }
}
