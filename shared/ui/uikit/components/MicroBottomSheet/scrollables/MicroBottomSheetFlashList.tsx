import {FlashList, type FlashListProps, type FlashListRef} from '@shopify/flash-list'
import {memo, type Ref} from 'react'
import type {ScrollViewProps} from 'react-native'
import {MicroBottomSheetScrollView} from './MicroBottomSheetScrollView'

const renderScrollView = (props: ScrollViewProps) => <MicroBottomSheetScrollView {...props} />

function MicroBottomSheetFlashListComponent<Item>(
  props: FlashListProps<Item> & {ref?: Ref<FlashListRef<Item>>},
) {
  return <FlashList renderScrollComponent={renderScrollView} {...props} />
}

export const MicroBottomSheetFlashList = memo(
  MicroBottomSheetFlashListComponent,
) as typeof MicroBottomSheetFlashListComponent
