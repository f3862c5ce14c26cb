import {usePersistCallback} from '@vandro/hooks'
import {useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useEffect, useRef, useState} from 'react'
import type {FlatList} from 'react-native'
import type {SpecialtyNode} from '~/entities/specialties'
import {ANIMATION_DELAY, ANIMATION_DURATION} from '../rows/HighlightedView'
import type {FlatListItem} from './generateFlatListData'

const SCROLL_DELAY_MS = 500
const SCROLL_RETRY_MS = 100

/** Scrolls once to the service that the screen was opened for, and opens its price if asked. Gives the list's props. */
export function useHighlight(
  mainSpecialty: SpecialtyNode | undefined,
  rows: FlatListItem[],
  openPrice: (service: SpecialtyNode) => void,
) {
  const navigation = useRkeNavigation()
  const {highlightId, openPriceModal} = useRkeRoute<'specialtiesEditorSpecialtyListScreen'>().params
  const list = useRef<FlatList<FlatListItem>>(null)
  const [isLaidOut, setIsLaidOut] = useState(false)
  const service = mainSpecialty?.children?.find(({id}) => id === highlightId)

  const scrollTo = usePersistCallback((id?: string) => {
    const index = rows.findIndex(({data}) => data.id === id)
    if (index >= 0) list.current?.scrollToIndex({index})
  })
  const reveal = usePersistCallback(() => {
    scrollTo(highlightId)
    if (openPriceModal && service) openPrice(service)
  })

  const shownId = isLaidOut ? service?.id : undefined
  useEffect(() => {
    if (!shownId) return
    let timer = setTimeout(() => {
      reveal()
      timer = setTimeout(
        () => navigation.setParams({highlightId: undefined}),
        ANIMATION_DURATION + ANIMATION_DELAY,
      )
    }, SCROLL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [shownId, reveal, navigation])

  return {
    ref: list,
    // Only a row that has been drawn can be scrolled to at once.
    initialNumToRender: highlightId ? 100 : 10,
    onLayout: () => setIsLaidOut(true),
    /** A row that is not measured yet: going to its estimated place makes the list draw further rows. */
    onScrollToIndexFailed({index, averageItemLength}: {index: number; averageItemLength: number}) {
      list.current?.scrollToOffset({offset: index * averageItemLength, animated: false})
      setTimeout(() => scrollTo(rows[index]?.data.id), SCROLL_RETRY_MS)
    },
  }
}
