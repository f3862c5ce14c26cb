/*
 * Reports the way to a premium purchase, from the block that offers it to the purchase click. Each
 * row names its event, so the methods can be renamed without changing the reports.
 */
import {event, eventTable, mappedEvent} from '../events/eventTable'

type Source = {from_page: string | undefined}

/**
 * Names and price may still be undefined when the form is shown, yet the compiler asks for each
 * field.
 */
type FormParams = Source & {
  selected_specialty_names: (string | null | undefined)[] | undefined
  selected_specialty_ids: number[]
  premium_subscription_price: number | null | undefined
}

/**
 * Show and hide send the source under another field: {from_page: 'board'} leaves as
 * {premium_block_type: 'board'}. The click keeps `from_page`.
 */
const blockType = ({from_page}: Source) => ({premium_block_type: from_page})

export const PremiumSubscriptionAnalytics = eventTable({
  premiumEntryPointShow: mappedEvent('PremiumBlockShow', blockType),
  premiumEntryPointHide: mappedEvent('PremiumBlockHide', blockType),
  premiumEntryPointClick: event<Source & {order_id?: string}>('PremiumBlockClick'),
  premiumOnboardingShow: event<Source>('PremiumOnboardingShow'),
  premiumInfoClick: event<Source>('PremiumInfoClick'),
  premiumSummaryShow: event<Source & {premium_summary_data: unknown}>('PremiumSummaryShow'),
  premiumFormShow: event<FormParams>('PremiumFormShow'),
  premiumPurchaseTermsShow: event<FormParams>('PremiumPurchaseTermsShow'),
  premiumPurchaseClick: event<
    FormParams & {premium_subscription_duration: number; error_message?: string | null}
  >('PremiumPurchaseClick'),
})
