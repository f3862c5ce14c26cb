import {isUpperCase} from '@vandro/utils'
import type {ReceivedSnippet, SnippetLocation} from '../items/KeSearchSnippet'
import {getSnippetPriceString} from '../items/snippetPrice'

const DESCRIPTION_LINES = 3
const WIDE_LETTERS = 'wmшщымюжфд'

/** In points, as the row's font draws it on average. */
const widthOf = (character: string) => (WIDE_LETTERS.includes(character) || isUpperCase(character) ? 10 : 8.5)

/** The shortest beginning of the text that is wider than the limit, or all of it. */
function visiblePart(text: string, limit: number) {
  let visible = ''
  let width = 0
  for (const character of text) {
    if (width > limit) break
    visible += character
    width += widthOf(character)
  }
  return visible
}

function visiblePlaceCodes(location: SnippetLocation | null | undefined, lineWidth: number) {
  const places = location?.geoplaces ?? []
  const names = places.map(({name}) => name).join(' • ')
  const line = visiblePart(
    [location?.prefix, names, location?.address, location?.suffix].join(' '),
    lineWidth,
  )
  return places.filter(({name}) => line.includes(name ?? '')).map(({code}) => code ?? '')
}

/** Estimates, without measuring any text, how much of an order the specialist could read in its row. */
export const getSnippetViewedData = (
  {title, description, price, geo}: ReceivedSnippet,
  lineWidth: number,
) => ({
  title,
  viewedDescription: visiblePart(description ?? '', DESCRIPTION_LINES * lineWidth),
  fullPrice: getSnippetPriceString(price),
  clientHomePlaceId: visiblePlaceCodes(geo?.orderLocation, lineWidth),
  clientAwayPlacesIds: visiblePlaceCodes(geo?.clientMayCome, lineWidth),
})
