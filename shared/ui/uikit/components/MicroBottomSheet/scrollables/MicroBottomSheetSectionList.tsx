// No screen reaches this, only the gallery.
import {memo, type Ref} from 'react'
import {type DefaultSectionT, SectionList, type SectionListProps} from 'react-native'
import {renderSheetScrollView} from './MicroBottomSheetScrollView'

function MicroBottomSheetSectionListComponent<Item, Section = DefaultSectionT>(
  props: SectionListProps<Item, Section> & {ref?: Ref<SectionList<Item, Section>>},
) {
  // The list itself isn't wrapped: the scroll view it renders connects it to the sheet, unless the
  // caller passes another one.
  return <SectionList renderScrollComponent={renderSheetScrollView} {...props} />
}

/**
 * `memo` would lose the type parameters, so the cast restores them.
 */
export const MicroBottomSheetSectionList = memo(
  MicroBottomSheetSectionListComponent,
) as typeof MicroBottomSheetSectionListComponent
