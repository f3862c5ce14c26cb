import type {RootState} from '@vandro/ke-common/store/types'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    /** Despite its name, the templates of bids. */
    ordersBoard: {bidTemplateData: unknown; isLoadingBidTemplates: boolean; isBidTemplateSaving: boolean}
  }
}

const NO_TEMPLATES = {bidTemplateData: null, isLoadingBidTemplates: false, isBidTemplateSaving: false}

export const ordersBoard = (state: RootState['ordersBoard'] = NO_TEMPLATES) => state
