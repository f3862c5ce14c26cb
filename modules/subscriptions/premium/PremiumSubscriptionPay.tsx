/*
 * Connects the choice of premium access to the shared payment form. It gives `PayForm` the price,
 * the purchase call, the confirmation and the answer handler. An answer with words is reported and
 * shown to the user, and a success also clears the selection and reloads the page.
 */
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {useIsMounted} from '@vandro/hooks'
import {appLink} from '@vandro/ke-common/release/appLink'
import {mutationCall} from '@vandro/network/plainRequest'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {PaymentType} from '~/entities/payment'
import {PayForm, ResultSheet, type SubscriptionBuyResult, showResultToast} from '~/modules/payment'
import {Typography} from '~/shared/ui/uikit'
import {PaymentConfirmation} from '../PaymentConfirmation'
import {BuyPremiumSubscriptionDocument} from './premium.generated'
import {usePremiumSubscriptionsState} from './premiumState'
import type {PremiumSubscriptionPriceData} from './usePremiumPrice'

interface Props {
  priceData?: PremiumSubscriptionPriceData | null
  isPriceLoading: boolean
  duration: number
  reload(): void
  openInfoPage(): void
}

/** What the form's events say about the choice. */
export function useFormParams(priceData: Props['priceData']) {
  const {selectedSpecialities, selectedSpecIds, fromPage} = usePremiumSubscriptionsState()
  // The ids go out as numbers, and a price of 0 is sent as undefined, just like a missing one.
  return {
    selected_specialty_names: selectedSpecialities.map(({title}) => title),
    selected_specialty_ids: selectedSpecIds.map(Number),
    premium_subscription_price: priceData?.price || undefined,
    from_page: fromPage,
  }
}

export function PremiumSubscriptionPay({priceData, isPriceLoading, duration, reload, openInfoPage}: Props) {
  const prepId = useAtomValue(profileIdAtom)
  const {selectedSpecIds: specIds, setSelectedSpecIds} = usePremiumSubscriptionsState()
  const formParams = useFormParams(priceData)
  const [result, setResult] = useState<SubscriptionBuyResult>()
  // The purchase may finish after the user has left the page. The result sheet would have nowhere
  // to appear then, so a toast shows the result instead.
  const isMounted = useIsMounted()
  // Counts as 0 until there is price data. The same number is shown in the form and sent with the
  // purchase, so the two can't differ.
  const price = priceData?.price ?? 0

  // Clears the selection before reloading, so specialities just bought don't stay selected for
  // another purchase. The form also gets this as its `reload`.
  function reset() {
    setSelectedSpecIds([])
    reload()
  }

  function onResponce(answer: SubscriptionBuyResult) {
    const {success, title, description} = answer
    // A purchase without words: the page that loads anew shows it.
    if (!title || !description) return reset()
    // Sent for success and failure alike, and only a failure adds its description as
    // `error_message`. `formParams` belongs to the render that made this handler, so the reset
    // below can't empty it.
    PremiumSubscriptionAnalytics.premiumPurchaseClick({
      ...formParams,
      premium_subscription_duration: duration,
      ...(!success && {error_message: description}),
    })
    // A failure skips the reset, so the user can try again with the same specialities.
    if (success) reset()
    if (isMounted()) setResult(answer)
    else showResultToast(answer)
  }

  // `requestExtras` and `processBuy` take the same `specIds` and `duration`, so both describe one
  // order. A field added to the order has to go into each of them. The confirmation takes its
  // period and button texts from `priceData`, and they stay undefined without it.
  return (
    <>
      <PayForm
        paymentType={PaymentType.PREMIUM_SUBSCRIPTION}
        requestExtras={{specIds, duration}}
        deeplink={appLink('premium_subscription')}
        visible
        isPriceLoading={isPriceLoading}
        price={price}
        currency={priceData?.currency}
        buyButtonLabel="Перейти к оформлению"
        useCustomResponseHandler
        onBuyPress={() => PremiumSubscriptionAnalytics.premiumPurchaseTermsShow(formParams)}
        processBuy={checkTransaction =>
          mutationCall(BuyPremiumSubscriptionDocument, {prepId, specIds, duration, price, checkTransaction})
        }
        onResponce={onResponce}
        reload={reset}
        renderConfirmation={confirmation => (
          <PaymentConfirmation
            {...confirmation}
            product="Премиум-доступ"
            period={priceData?.daysLeft}
            buyButtonLabel={priceData?.buyButton}
            openInfoPage={openInfoPage}
          >
            <Typography font="BodyM">{`Специальности: ${formParams.selected_specialty_names.join(', ')}`}</Typography>
            <Typography font="BodyM" color="g450">
              {priceData?.period}
            </Typography>
          </PaymentConfirmation>
        )}
      />
      {result && <ResultSheet result={result} onClose={() => setResult(undefined)} />}
    </>
  )
}
