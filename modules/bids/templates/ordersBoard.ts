import {createAction, type UnknownAction} from '@reduxjs/toolkit'
import {setIsBidTemplateSaving} from '~/entities/ke-orders-entity'
import type {BidTemplateData} from './mobileMethods'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    /** Despite its name, the templates of bids. */
    ordersBoard: Templates
  }
}

interface Templates {
  /** Null until a load has succeeded. */
  bidTemplateData: BidTemplateData | null
  isLoadingBidTemplates: boolean
  /** No screen reads it. */
  isBidTemplateSaving: boolean
}

const NO_TEMPLATES: Templates = {
  bidTemplateData: null,
  isLoadingBidTemplates: false,
  isBidTemplateSaving: false,
}

export const isLoadingBidTemplates = createAction('IS_LOADING_BID_TEMPLATES', (isLoading: boolean) => ({
  payload: {isLoading},
}))

export const gotOrderBidTemplateData = createAction(
  'GOT_ORDER_BID_TEMPLATE_DATA',
  (bidTemplateData: BidTemplateData) => ({
    payload: {bidTemplateData},
  }),
)

export function ordersBoard(state = NO_TEMPLATES, action: UnknownAction): Templates {
  if (isLoadingBidTemplates.match(action)) return {...state, isLoadingBidTemplates: action.payload.isLoading}
  if (gotOrderBidTemplateData.match(action) || setIsBidTemplateSaving.match(action))
    return {...state, ...action.payload}
  return state
}
