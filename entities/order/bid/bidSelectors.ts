/*
 * Builds store selectors for the bid form of one kind within an order, and for that form's two
 * slides. Both slide selectors go through the form's, so a missing kind, order or form gives
 * undefined throughout.
 */
import type {RootState} from '@vandro/ke-common/store/types'
import type {BidType} from '../BidType'
import type {OrderId} from '../details/orderDetailsActions'
import {createOrderSelector} from '../details/orderSelectors'

export const createBidFormSelector = (orderId: OrderId, bidType?: BidType) => (state: RootState) =>
  bidType && createOrderSelector(orderId)(state)?.full_view?.bidForms?.[bidType]

export const createBidSlideSelector = (orderId: OrderId, bidType?: BidType) => (state: RootState) =>
  createBidFormSelector(orderId, bidType)(state)?.bidSlideData

export const createInfoSlideSelector = (orderId: OrderId, bidType?: BidType) => (state: RootState) =>
  createBidFormSelector(orderId, bidType)(state)?.infoSlideData
