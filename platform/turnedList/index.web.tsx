import {useCallback, useEffect, useLayoutEffect, useRef} from 'react'
import {type CellRendererProps, type LayoutChangeEvent, View} from 'react-native'
import {keyboard} from '../keyboard/index.web'
import type {UseTurnedList} from './contract'

/** The browser keeps the place by itself. The toolkit's "on-drag" would take the focus at the app's own scrolls too. */
export const useTurnedList: UseTurnedList = (list, onUserScroll) => {
  useEffect(() => {
    const node: unknown = list.current?.getScrollableNode()
    if (!(node instanceof HTMLElement)) return
    const turnWheel = (event: WheelEvent) => {
      event.preventDefault()
      node.scrollTop -= event.deltaY
      onUserScroll()
    }
    node.addEventListener('wheel', turnWheel, {passive: false})

    // The place is kept by a row. Kept by a footer or a spacer, it would leap over each page that comes before them.
    const onlyRows = document.createElement('style')
    onlyRows.textContent = '[data-turned] > * > :not([data-row]) {overflow-anchor: none}'
    document.head.append(onlyRows)
    node.toggleAttribute('data-turned', true)

    return () => {
      node.removeEventListener('wheel', turnWheel)
      onlyRows.remove()
    }
  }, [list, onUserScroll])

  const onTouchMove = useCallback(() => {
    keyboard.dismiss()
    onUserScroll()
  }, [onUserScroll])

  return {onTouchMove, CellRendererComponent: MovingCell}
}

/** A browser tells of a row that changes its size, but not of one that is pushed along, and the list would lose it. */
function MovingCell({cellKey, style, onLayout, children}: CellRendererProps<unknown>) {
  const cell = useRef<View>(null)
  useLayoutEffect(() => {
    const node: unknown = cell.current
    if (!(node instanceof HTMLElement) || node.offsetParent === null) return
    node.toggleAttribute('data-row', !/:(header|footer)$/.test(cellKey))
    const layout = {x: 0, y: node.offsetTop, width: node.offsetWidth, height: node.offsetHeight}
    onLayout?.({nativeEvent: {layout}} as LayoutChangeEvent)
  })
  return (
    <View ref={cell} style={style} onLayout={onLayout}>
      {children}
    </View>
  )
}
