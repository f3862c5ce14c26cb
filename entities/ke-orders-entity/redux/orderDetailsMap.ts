import type {RootState} from '@vandro/ke-common/store/types'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    /** What the order cards have loaded, by order id. */
    orderDetailsMap: Record<string, unknown>
  }
}

export const orderDetailsMap = (state: RootState['orderDetailsMap'] = {}) => state
