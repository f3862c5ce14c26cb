/*
 * Turns one item that is not an order into the row that a view draws. The item's `type` picks the
 * view and how much of the item goes along: the whole of it, a few fields, or just the id for a
 * carousel. There is no default branch, so a new kind of item needs its own case.
 */
import type {KeSearchSurvey, SecondaryItem} from '../items/BoardItem'
import {type BoardListRow, OrdersBoardListViewType as View} from './BoardListRow'

export function convertSecondaryItemDataToDisplayObject(
  item: SecondaryItem,
  itemIndex: number,
): BoardListRow {
  const place = {key: item.id, itemIndex}
  switch (item.type) {
    case 'DIVIDER':
      return {...place, type: View.divider, details: item}
    case 'EMPTY_STATE':
      return {...place, type: View.emptyState, details: item.view}
    case 'PREMIUM_BLOCK':
      return {...place, type: View.premiumBlock, details: item}
    case 'PREMIUM_REPEAT_BLOCK':
      return {...place, type: View.premiumRepeatBlock, details: {title: item.title}}
    case 'CAROUSEL':
      return {...place, type: View.carousel, details: {carouselId: item.id}}
    case 'SURVEY':
      return {...place, type: View.survey, details: surveyDetails(item)}
    case 'AD_FOX_BANNER':
      return {...place, type: View.adFoxBanner, details: {adUnitId: item.adUnitId}}
  }
}

/**
 * A null `formId` becomes undefined, which `SurveyOption` requires, and missing options become an
 * empty list.
 */
const surveyDetails = ({title, surveyKey, options}: KeSearchSurvey) => ({
  title,
  surveyKey,
  options: (options ?? []).map(option => ({...option, formId: option.formId ?? undefined})),
})
