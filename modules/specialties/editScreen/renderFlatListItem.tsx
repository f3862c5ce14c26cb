/*
 * Picks the component for each kind of row that `generateFlatListData` produces. Specialty rows
 * get their prepared data and the two tick handlers, while a suggestion handles its own tap by
 * tracking it and opening the list it belongs to. The header and the spacer just take their place
 * in the list.
 */
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import type {SpecialtySuggest} from '~/entities/specialties'
import {TextRow, TOKENS} from '~/shared/ui/uikit'
import {ACTION_BAR_HEIGHT} from '~/shared/ui/uikit-rke'
import {getIdToNavigateBySearchSuggest, trackSuggestionClick} from '../editor/searching'
import {logEditFailure} from '../logging'
import {openSpecialtyList} from '../openSpecialtyList'
import {hasOwnList, SpecialtyListItem, type SpecialtyListItemProps} from '../rows/SpecialtyListItem'
import {SuggestItem} from '../search/SuggestItem'
import {
  type FlatListItem,
  FREE_SPACER_ITEM,
  HEADER_LIST_ITEM,
  SEARCH_LIST_ITEM,
  SPECIALTY_LIST_ITEM,
} from './generateFlatListData'

interface Row extends Pick<SpecialtyListItemProps, 'checkSpecialty' | 'uncheckSpecialty'> {
  item: FlatListItem
  /**
   * The position in the whole list, counting the matches and the header: with the rows '2',
   * 'other-specialties', '7' the suggestion '7' has index 2.
   */
  index: number
  suggestsCount: number
}

/**
 * Called as a function, not rendered as a component, so it must not use hooks itself.
 */
export function renderFlatListItem({item, index, suggestsCount, checkSpecialty, uncheckSpecialty}: Row) {
  switch (item.type) {
    case SPECIALTY_LIST_ITEM: {
      // The main specialty is already open, so its own row is never blocked as one that could
      // open, and its count of selected children is passed as 0.
      const {data} = item
      // Only a row that could open looks different once changes are pending: the first tick redraws no other.
      const couldOpen = hasOwnList(data.specialty) && !data.isMainSpecialtyOnTheScreen
      return (
        <SpecialtyListItem
          item={data.specialty}
          isMainSpecialtyOnTheScreen={data.isMainSpecialtyOnTheScreen}
          isSearchedSpecialty={data.isHighlighting}
          blockNavigation={couldOpen && data.isSaveRequired}
          checkboxState={data.checkboxState}
          changedPrice={data.changedPrice}
          selectedChildrenCount={data.isMainSpecialtyOnTheScreen ? 0 : data.selectedChildrenCount}
          onPressEditPrice={data.onPressEditPrice}
          checkSpecialty={checkSpecialty}
          uncheckSpecialty={uncheckSpecialty}
        />
      )
    }
    case HEADER_LIST_ITEM:
      return <HeaderListItem title={item.data.title} />
    case SEARCH_LIST_ITEM:
      return <SearchListItem item={item.data} index={index} suggestsCount={suggestsCount} />
    case FREE_SPACER_ITEM:
      // An empty view as high as the action bar.
      return <View style={styles.freeSpacer} />
    default:
      // A row of an unknown type is logged and left out, so the rest of the list still shows.
      logEditFailure('Failed to procceed one of cell type.', {item, index})
      return null
  }
}

const HeaderListItem = ({title}: {title: string}) => (
  <TextRow font="BodyS" color="g450" style={styles.header}>
    {title}
  </TextRow>
)

interface SuggestionProps extends Pick<Row, 'index' | 'suggestsCount'> {
  item: SpecialtySuggest
}

/**
 * The rows are built anew on each change, but the suggestion objects in them are passed through as
 * they came. With the same object, index and count, `memo` skips the redraw.
 */
const SearchListItem = memo(function SearchListItem({item, index, suggestsCount}: SuggestionProps) {
  function open() {
    trackSuggestionClick(item, index, suggestsCount)
    // The list to open and the row to point out are given apart, because the suggestion may be
    // found inside another node's list.
    openSpecialtyList(getIdToNavigateBySearchSuggest(item), {highlightId: item.id})
  }
  return <SuggestItem item={item} index={index} onSubmit={open} />
})

const styles = StyleSheet.create({
  header: {paddingHorizontal: TOKENS.spaces.m[4]},
  freeSpacer: {minHeight: ACTION_BAR_HEIGHT},
})
