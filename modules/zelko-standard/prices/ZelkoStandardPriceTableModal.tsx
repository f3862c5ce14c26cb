/*
 * Loads an order's prices with a single query and shows them in a full-height sheet. The answer
 * has three parts: the task's estimation, the table of chosen services and the full price list.
 * While the query is pending there is only a loader; after that each block is drawn if its own
 * part has come, and a failure notice with a retry stands in when there is no data at all.
 */
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {LoadFailure} from '~/shared/errors'
import {createSheetPortal, type SheetContentProps} from '~/shared/route-sheet'
import {Button, Loader, Typography} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {ZELKO_STANDARD_PRICE_TABLE_MODAL} from '../portalNames'
import {PriceTableContent} from './PriceTableContent'
import {useZelkoStandardOrderPricesDataQuery} from './prices.generated'
import {ZelkoStandardClientOrderCollapsible} from './ZelkoStandardClientOrder'

function ZelkoStandardPriceTableComponent({
  orderId,
  close,
}: SheetContentProps<typeof ZELKO_STANDARD_PRICE_TABLE_MODAL>) {
  const {data, error, isPending, refetch} = useZelkoStandardOrderPricesDataQuery({orderId})
  // Logging sits in an effect so that a mere re-render does not log the same error again.
  useEffect(() => {
    if (error)
      chooseErrorLogLevel(
        {error, orderId, tags: [DomainEnum.KE_ORDER]},
        'Ошибка при загрузке блока цен в заказе Зелко Стандарта',
      )
  }, [error, orderId])

  if (isPending)
    return (
      <View style={styles.waiting}>
        <Loader size={32} color="g500" />
      </View>
    )

  // An empty order list or an order without an estimation makes this undefined. The client's block
  // then drops out, as it needs both `task` and `chosen`, while the full list is still drawn.
  const task = data?.orders?.[0]?.mvpWizardZelkoStandardTaskEstimationInfo
  const chosen = data?.mvpOnlyWizardSessionServicesPriceTable
  const full = data?.mvpFullWizardServicesPriceTable
  return (
    <ScrollingSheetBody
      buttons={
        <Button variant="secondary" onPress={close}>
          Понятно
        </Button>
      }
    >
      {!data && <LoadFailure reload={() => void refetch()} />}
      <Typography font="HeadingL">{full?.title}</Typography>
      {!!task && !!chosen && (
        <ZelkoStandardClientOrderCollapsible clientOrderData={task} clientOrderPriceTable={chosen} />
      )}
      {!!full?.priceGroups && <PriceTableContent priceGroups={full.priceGroups} />}
    </ScrollingSheetBody>
  )
}

/** The tariff's whole price list, under the task of one order. */
export const ZelkoStandardPriceTableModal = createSheetPortal(
  ZELKO_STANDARD_PRICE_TABLE_MODAL,
  ZelkoStandardPriceTableComponent,
  {type: 'fullHeight', testID: 'price_table_sheet'},
)

const styles = StyleSheet.create({waiting: {flex: 1, alignItems: 'center', justifyContent: 'center'}})
