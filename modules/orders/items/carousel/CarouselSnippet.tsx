/*
 * Draws one order of the strip and handles its tap: the click is reported first, then the parent
 * gets the parameters for opening the order. Both are built from the same cell, so the order and
 * its indexes agree.
 */
import {memo} from 'react'
import {SnippetBodyConnected} from '../../snippet/body/SnippetBodyConnected'
import type {SnippetPressParams} from '../../snippet/SnippetPressParams'
import {type CarouselCell, pressParamsOf, reportCellClick} from './carouselAnalytics'

interface Props {
  cell: CarouselCell
  onPressItem(params: SnippetPressParams): void
}

export const CarouselSnippet = memo(function CarouselSnippet({cell, onPressItem}: Props) {
  function open() {
    reportCellClick(cell)
    onPressItem(pressParamsOf(cell))
  }
  return <SnippetBodyConnected snippetId={cell.order.id} isCrossSellMode mainInfoLines={4} onPress={open} />
})
