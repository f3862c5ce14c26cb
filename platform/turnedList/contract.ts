import type {ReactNode, RefObject} from 'react'
import type {CellRendererProps, SectionList, SectionListProps} from 'react-native'

interface TurnedListProps
  extends Pick<
    SectionListProps<never>,
    'keyboardDismissMode' | 'maintainVisibleContentPosition' | 'onTouchMove' | 'onScrollBeginDrag'
  > {
  CellRendererComponent?(props: CellRendererProps<unknown>): ReactNode
}

/**
 * The props of a list that is drawn upside down and grows at its start, as a chat does. New rows don't move what is
 * being read, unless the list stands at its start, and a drag hides the keyboard. `onUserScroll` tells a scroll by
 * the specialist from one by the app.
 */
export type UseTurnedList = (
  list: RefObject<Pick<SectionList, 'getScrollableNode'> | null>,
  onUserScroll: () => void,
) => TurnedListProps
