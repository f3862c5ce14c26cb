/*
 * Declares what each of these portals takes when it is opened, by merging into the navigation
 * package's own `PortalPayloads`. The import makes this a module, without which `declare module`
 * would declare the package's path anew instead of extending it.
 */
import type {NoParams} from '@vandro/rke-navigation'

declare module '@vandro/rke-navigation/routeParams' {
  interface PortalPayloads {
    ZelkoStandardTimeSlotsModal: NoParams
    WeekDayTimeSlotSelectModalComponent: NoParams
    ZelkoStandartResponseScreen: NoParams

    ZelkoStandartOrderOfferEditModal: {orderId: string | number; onCloseModal?(): void}
    ZelkoStandartOrderOfferSelectDateModal: {description: string; date: Date; onSubmit(date: Date): void}
    ZelkoStandartOrderOfferSelectTimeModal: {description: string; time: string; onSubmit(time: string): void}
    ZelkoStandartOrderOfferPriceEditModal: {
      price: number
      /** The price that the server gave. */
      initialPrice: number
      comment: string
      onSubmitPrice(price: number, comment: string): void
    }

    ZelkoStandardPriceTableModal: {orderId: string}
  }
}
