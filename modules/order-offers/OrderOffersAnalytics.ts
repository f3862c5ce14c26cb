/*
 * Lists the analytics events of order offers, the escrow balance and payment methods, each with
 * the type of its parameters. There is no logic here: small types are joined with & so that events
 * sharing a group of fields spell it the same way.
 */
import {event, eventTable} from '@vandro/analytics/events/eventTable'

/**
 * The key itself stays required: a caller without a value has to pass null or undefined openly and
 * cannot just forget the field.
 */
type Maybe = string | null | undefined

type Order = {order_id: string}
type Offer = Order & {order_offer_id: Maybe}
/** The details are the JSON text of their keys and values. */
type Details = {order_offer_details: Maybe}
type Source = {from_page: Maybe}
type Widget = {widget_name: string}
/**
 * Spelled out: order_id, order_offer_id, order_offer_details, from_page and order_offer_status.
 */
type Shown = Offer & Details & Source & {order_offer_status: Maybe}
type Field = Order & {field_id: string}
type Failure = Offer & Details & Widget & {screen_name: string; error_type: string; error_message: string}

/**
 * Undefined is allowed because an amount read from a text may not be found, as in
 * getBalanceAmountFromText.
 */
type Escrow = {balance_escrow_available: number | undefined}
type Page = {current_page: string}
type Method = {payment_type: 'withdrawal'; payment_method: Maybe}
type Choice = Method & Widget & {payment_available_methods: string[]}
type Amount = {price: number | undefined; currency: 'руб.'}

/**
 * The press on submit asks for the order alone, with no order_offer_id, while the events for a
 * sent or failed offer do ask for one.
 */
export const OrderOffersAnalytics = eventTable({
  OrderOfferFormShow: event<Shown>(),
  OrderOfferFormClose: event<Offer & Details & Source & Widget>(),
  OrderOfferFormInputStart: event<Field>(),
  OrderOfferFormInputEnd: event<Field>(),
  OrderOfferSummaryShow: event<Shown>(),
  OrderOfferFormToInfoClick: event<Offer & Details & Source>(),
  OrderOfferFormSubmitClick: event<Order & Details & Source>(),
  OrderOfferSent: event<Offer & Details>(),
  OrderOfferError: event<Failure>(),
  OrderOfferResponseShow: event<Offer & Details>(),
  OrderOfferResponseButtonClick: event<Offer & {button: string}>(),
  OrderOfferInfoShow: event<Offer & Details & Source>(),
  OrderOfferInfoClose: event<Offer & Details>(),
  OrderOfferInfoButtonClick: event<Offer & {button: 'information_link' | 'complete_button'}>(),
  OrderOfferGoToChatClick: event<Offer & Source & Widget>(),
  OrderOfferOpenEditModeClick: event<Offer & Source & Widget>(),

  BalanceEscrowScreenOpen: event<
    Source & Escrow & Method & {order_offer_ids: Maybe[]; order_offer_statuses: Maybe[]}
  >(),
  BalanceEscrowCardShow: event<Page & Escrow>(),
  BalanceEscrowCardClick: event<Page & Escrow>(),
  PaymentMethodClick: event<Page & Method & Amount>(),
  PaymentMethodSelect: event<Choice & Amount>(),
  PaymentMethodSave: event<Choice>(),
  PaymentMethodAddResponse: event<Page & Method & {status: 'success' | 'failure'}>(),
})
