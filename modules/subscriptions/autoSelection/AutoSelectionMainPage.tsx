/*
 * Shows the state of the auto-selection subscription as a column of cards, with the form that
 * sells it beside them. Both read the same screenData: an active subscription brings the head
 * block and takes away the price card and the form. After a successful purchase the form is also
 * hidden for as long as screenData remains the object that was bought, while the reload is left to
 * PayForm.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {appLink} from '@vandro/ke-common/release/appLink'
import {mutationCall} from '@vandro/network/plainRequest'
import type {AutoSelectionScreen} from '@vandro/network/schema.generated'
import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {PaymentType} from '~/entities/payment'
import {PayForm, type SubscriptionBuyResult} from '~/modules/payment'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {PaymentConfirmation} from '../PaymentConfirmation'
import {Card, CardsPage, HeadBlock} from '../pageParts'
import {BuyAutoSelectionSubscriptionDocument} from './autoSelection.generated'
import {reportPress, reportShown} from './autoSelectionAnalytics'
import {dayAndTime} from './figures'
import {AutoSelectionFeatures, AutoSelectionPriceBlockMainPage} from './offerBlocks'
import {AutoSelectionOrdersCounter, AutoSelectionSummaryBlock} from './results'

interface Props {
  screenData: AutoSelectionScreen
  /**
   * Reaches the form as its price loading state; the cards go on showing the answer they have.
   */
  isReloading: boolean
  reload(): void
  openHelp(): void
}

export function AutoSelectionMainPage(props: Props) {
  const {screenData, openHelp} = props
  // Each part may be absent and then leaves out its own block. The price card also needs active to
  // be empty, so that no offer stands beside a running subscription.
  const {active, previousSubscriptionSummary, ordersCounter, priceInfo, features} = screenData
  // biome-ignore lint/correctness/useExhaustiveDependencies: the reports want the event for each answer.
  useEffect(() => CommonAnalytics.ScreenVisited({screen_name: 'AutoSelectionPage'}), [screenData])
  return (
    <>
      <CardsPage>
        {active ? (
          <HeadBlock backgroundColor={TOKENS.colors.g280}>
            <Typography font="HeadingM">{active.expiresIn}</Typography>
            {!!active.expiresAt && (
              <Typography font="BodyM">{`до ${dayAndTime(active.expiresAt)}`}</Typography>
            )}
          </HeadBlock>
        ) : (
          // Keeps the column's gap between the header and the first card.
          <View />
        )}
        {!!previousSubscriptionSummary && <AutoSelectionSummaryBlock summary={previousSubscriptionSummary} />}
        {!!ordersCounter && <AutoSelectionOrdersCounter data={ordersCounter} />}
        {!!priceInfo && !active && <AutoSelectionPriceBlockMainPage priceInfo={priceInfo} />}
        {!!features && (
          <Card>
            <AutoSelectionFeatures features={features} onButtonClick={openHelp} />
          </Card>
        )}
      </CardsPage>
      <AutoSelectionPayForm {...props} />
    </>
  )
}

/**
 * Stays mounted when there is nothing to sell, and hides through visible instead, so boughtOffer
 * and any state inside PayForm outlast the change from offer to active subscription.
 */
function AutoSelectionPayForm({screenData, isReloading, reload, openHelp}: Props) {
  const {active, priceInfo} = screenData
  // If the reload after a purchase fails, the offer that was bought stays on the screen.
  const [boughtOffer, setBoughtOffer] = useState<AutoSelectionScreen>()
  const prepId = useAtomValue(profileIdAtom)
  // A missing or unreadable price parses to NaN, which becomes 0; '199.50' becomes 199.5. The
  // form's price and the one sent with the purchase are this same number.
  const price = Number.parseFloat(priceInfo?.price ?? '') || 0

  function onResponce({success, title, description}: SubscriptionBuyResult) {
    // The object itself is kept, because visible compares by identity: another answer object
    // without an active subscription shows the form again, even if its contents are equal. A
    // failed purchase leaves the form in place for another try.
    if (success) setBoughtOffer(screenData)
    // The report joins both texts, so a result that lacks either is not reported; the form is
    // still hidden on success.
    if (title && description)
      reportShown(success ? 'Успешное оформление' : 'Ошибка оформления', `${title}\n${description}`)
  }

  // PayForm runs the purchase, and this component supplies its particulars. The spread brings
  // PaymentConfirmation the sheet and submit it needs, while processBuy adds the profile and price
  // to the checkTransaction that PayForm passes in. One label serves both the form's button and
  // the confirmation's.
  return (
    <PayForm
      paymentType={PaymentType.AUTO_SELECTION_SUBSCRIPTION}
      deeplink={appLink('auto_selection')}
      visible={!active && screenData !== boughtOffer}
      isPriceLoading={isReloading}
      price={price}
      currency={priceInfo?.currency}
      buyButtonLabel={priceInfo?.buyButtonLabel}
      onBuyPress={() => reportPress('Купить')}
      processBuy={checkTransaction =>
        mutationCall(BuyAutoSelectionSubscriptionDocument, {prepId, price, checkTransaction})
      }
      onResponce={onResponce}
      reload={reload}
      renderConfirmation={confirmation => (
        <PaymentConfirmation
          {...confirmation}
          product="Рекомендации клиентам"
          period="24 часа"
          buyButtonLabel={priceInfo?.buyButtonLabel}
          openInfoPage={openHelp}
        />
      )}
    />
  )
}
