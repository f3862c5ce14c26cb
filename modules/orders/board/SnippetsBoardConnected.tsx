import {TAB_BAR_HEIGHT, useRkeRoute} from '@vandro/rke-navigation'
import {useReviewBanner} from '~/modules/app-review'
import {useWindowInsets} from '~/shared/ui/uikit'
import {SnippetsBoard} from './SnippetsBoard'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    OrdersBoard: {
      /** Where the link that has opened the board came from, and in what kind of message. */
      fromPage?: string
      msgType?: string
      /** A story to open. */
      storyId?: string
      /** Opens the working hours of the standard tariff. */
      openTimeslotsModal?: boolean
    }
  }
}

export function SnippetsBoardConnected() {
  const {params} = useRkeRoute<'OrdersBoard'>()
  const {bottom} = useWindowInsets()
  useReviewBanner()
  return <SnippetsBoard {...params} tabBarHeight={TAB_BAR_HEIGHT + bottom} />
}
