/*
 * A FlashList for use in a sheet, drawing its rows in the sheet's own scroll view.
 */
import {FlashList, type FlashListProps, type FlashListRef} from '@shopify/flash-list'
import {memo, type Ref} from 'react'
import {renderSheetScrollView} from './MicroBottomSheetScrollView'

function MicroBottomSheetFlashListComponent<Item>(
  props: FlashListProps<Item> & {ref?: Ref<FlashListRef<Item>>},
) {
  // The caller's props come last, so a `renderScrollComponent` of its own replaces the sheet's.
  return <FlashList renderScrollComponent={renderSheetScrollView} {...props} />
}

export const MicroBottomSheetFlashList = memo(
  MicroBottomSheetFlashListComponent,
) as typeof MicroBottomSheetFlashListComponent
