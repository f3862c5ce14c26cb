/*
 * Feeds the board from its surroundings: the route's params become its props, the window's bottom
 * inset its tab bar height.
 */
import {useRkeRoute} from '@vandro/rke-navigation'
import {useReviewBanner} from '~/modules/app-review'
import {useWindowInsets} from '~/shared/ui/uikit'
import {SnippetsBoard} from './SnippetsBoard'

export function SnippetsBoardConnected() {
  const {params} = useRkeRoute<'OrdersBoard'>()
  const {bottom} = useWindowInsets()
  useReviewBanner()
  return <SnippetsBoard {...params} tabBarHeight={bottom} />
}
