// No screen reaches this: an order's prices are loaded by `ZelkoStandardPriceTableModal`.
import {
  type MvpWizardZelkoStandardPriceTableQueryVariables,
  useMvpWizardZelkoStandardPriceTableQuery,
} from './prices.generated'

type Options = Partial<MvpWizardZelkoStandardPriceTableQueryVariables> & {enabled?: boolean}

/** The price table of an order, or of the session in which a client is putting one together. */
export function useZelkoStandardPriceTable({view = 'ALL_PRICES', enabled = true, ...ids}: Options) {
  const {data, isFetching, isError, refetch} = useMvpWizardZelkoStandardPriceTableQuery(
    {...ids, view},
    {enabled: enabled && Boolean(ids.wizardSessionId || ids.orderId)},
  )
  const table = data?.mvpWizardZelkoStandardPriceTable
  return {
    title: table?.title ?? '',
    showMorePricesButtonText: table?.showMorePricesButtonText,
    priceGroups: table?.priceGroups ?? [],
    amountToMinOrderInfo: table?.amountToMinOrderInfo,
    hasData: Boolean(table),
    isLoading: isFetching,
    isError,
    refetch,
  }
}
