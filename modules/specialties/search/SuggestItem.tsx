/*
 * Draws one search suggestion as a row and reports a tap without arguments, so the caller has to
 * close over the item it belongs to.
 */
import {StyleSheet} from 'react-native'
import type {SpecialtySuggest} from '~/entities/specialties'
import {DefaultAutoSuggestItem, TOKENS} from '~/shared/ui/uikit'
import {SUGGEST_ITEM_LOCATOR} from '../locators'

interface Props {
  item: SpecialtySuggest
  index: number
  onSubmit(): void
}

export const SuggestItem = ({item, index, onSubmit}: Props) => (
  <DefaultAutoSuggestItem
    testID={SUGGEST_ITEM_LOCATOR}
    item={{text: item.title}}
    itemKey={item.id}
    index={index}
    style={rowInsets}
    onSuggestionSelected={onSubmit}
  />
)

/**
 * Shared with the list of the specialist's own specialties, so a change here moves the rows of
 * both lists.
 */
export const {rowInsets} = StyleSheet.create({
  rowInsets: {paddingHorizontal: TOKENS.spaces.m[6], paddingVertical: TOKENS.spaces.m[1]},
})
