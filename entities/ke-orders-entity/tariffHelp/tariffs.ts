import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

/** Help about the tariffs that an order offers. */
export const HELP_TYPE_DETAILS = 'details'
/** Help about the orders that are still to be paid for. */
export const HELP_TYPE_ORDERS = 'orders'

export type TariffHelpType = typeof HELP_TYPE_DETAILS | typeof HELP_TYPE_ORDERS

export interface TariffHelpItem {
  title?: string
  /** Its lines are separated by line feeds. */
  text?: string
  link?: {url: string; title: string}
  ordersToPay?: OrderToPayRecord[]
}

/** An order whose commission is still to be paid. */
export interface OrderToPayRecord {
  id: string
  subject?: string
  metros?: {name: string; colors?: string[]}[]
  address?: string
  /** What it does to the specialist's standing. */
  tml_metric?: string
}

export interface TariffHelp {
  blocks: {title: string; items: TariffHelpItem[]}[]
}

export const TariffsService = {
  fetchTariffShutter: apiV2RequestCreator('getTariffShutter'),
}
