import {NEVER_CACHED} from '@vandro/ke-common/loading/queryCache'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {openPortal} from '@vandro/rke-navigation'
import {useEffect, useState} from 'react'
import {
  useZelkoStandardOrderPricesDataQuery,
  useZelkoStandardOrderWidgetQuery,
  ZELKO_STANDARD_PRICE_TABLE_MODAL,
  ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL,
  ZelkoStandardClientOrder,
  ZelkoStandardOrderOfferEditModal,
  ZelkoStandardPriceTableModal,
} from '~/modules/zelko-standard'
import {BaseBlock} from '../card/BaseBlock'
import {useReloadWithOrder} from '../card/useReloadWithOrder'
import {OrderOfferWidgetBase} from './OrderOfferWidgetBase'

interface OfferProps {
  orderId: string
  /** Given while the route asks for the price table. */
  endPriceTableRequest?(): void
}

/** The conditions of an order of the standard tariff. It owns the sheets that change them and list the prices. */
export function ZelkoStandardOffer({orderId, endPriceTableRequest}: OfferProps) {
  const conditions = useZelkoStandardOrderWidgetQuery({id: orderId, isEditMode: false}, NEVER_CACHED)
  const {data, error, isPending} = conditions
  useReloadWithOrder(orderId, conditions)
  const widget = useLastPresent(data?.orders?.[0]?.zelkoStandard?.workConditionsWidget)
  useLoggedFailure(error, 'Error while loading ZelkoStandardOrderWidget')

  // The sheet is registered with the widget. Opened without it, its empty route would lie over the whole app.
  const hasSheets = Boolean(widget)
  useEffect(() => {
    if (!endPriceTableRequest || isPending) return
    if (hasSheets) openPortal(ZELKO_STANDARD_PRICE_TABLE_MODAL)
    endPriceTableRequest()
  }, [endPriceTableRequest, isPending, hasSheets])

  if (!widget) return null
  const details = widget.itemsList?.items?.map(({label, value, icon}) => ({
    key: label ?? '',
    label,
    value,
    icon: {name: icon},
  }))
  return (
    <>
      <OrderOfferWidgetBase
        data={{
          title: widget.title,
          subtitle: widget.subtitle,
          detailsBlocks: [{details}],
          buttons: widget.buttons,
        }}
        onInteract={() => openPortal(ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL)}
      />
      <ZelkoStandardOrderOfferEditModal orderId={orderId} />
      <ZelkoStandardPriceTableModal orderId={orderId} />
    </>
  )
}

/** The client's task, with its price and what that is made of. */
export function ZelkoStandardClientOrderBlock({orderId}: {orderId: string}) {
  const {data, error} = useZelkoStandardOrderPricesDataQuery({orderId}, NEVER_CACHED)
  useLoggedFailure(error, 'Error while loading ZelkoStandardClientOrderBlock')
  const task = data?.orders?.[0]?.mvpWizardZelkoStandardTaskEstimationInfo
  const priceTable = data?.mvpOnlyWizardSessionServicesPriceTable
  if (!task || !priceTable) return null
  return (
    <BaseBlock>
      <ZelkoStandardClientOrder clientOrderData={task} clientOrderPriceTable={priceTable} />
    </BaseBlock>
  )
}

/** An answer without the widget takes nothing away: one of the widget's sheets may be open. */
function useLastPresent<Value>(value: Value) {
  const [last, setLast] = useState(value)
  if (value && value !== last) setLast(value)
  return value ?? last
}

function useLoggedFailure(error: unknown, message: string) {
  useEffect(() => {
    if (error) chooseErrorLogLevel({error, tags: [DomainEnum.KE_ORDER]}, message)
  }, [error, message])
}
