// No screen reaches this: the board loads more orders as it is scrolled.
import {StyleSheet} from 'react-native'
import {BOTTOM_OFFSET_FOR_LISTING} from '~/shared/ui/uikit-rke/loaders/LoadingMoreForListing'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'
import {BOARD_ITEMS_MARGIN} from '../snippet/body/layout'

export const OrdersStyleSheet = StyleSheet.create({
  showMoreOrdersButton: {
    marginTop: INDENTS.DEFAULT_PADDING,
    marginBottom: INDENTS.DEFAULT_PADDING + BOARD_ITEMS_MARGIN - BOTTOM_OFFSET_FOR_LISTING,
  },
})
