// No screen reaches this, only the gallery.
import {memo, type Ref} from 'react'
import {type DefaultSectionT, type ScrollViewProps, SectionList, type SectionListProps} from 'react-native'
import {MicroBottomSheetScrollView} from './MicroBottomSheetScrollView'

const renderScrollView = (props: ScrollViewProps) => <MicroBottomSheetScrollView {...props} />

function MicroBottomSheetSectionListComponent<Item, Section = DefaultSectionT>(
  props: SectionListProps<Item, Section> & {ref?: Ref<SectionList<Item, Section>>},
) {
  return <SectionList renderScrollComponent={renderScrollView} {...props} />
}

export const MicroBottomSheetSectionList = memo(
  MicroBottomSheetSectionListComponent,
) as typeof MicroBottomSheetSectionListComponent
