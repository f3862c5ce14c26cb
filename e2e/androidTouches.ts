import type {Page} from '@playwright/test'

/** What can be pressed in a browser, but not on an Android phone, or takes the touches of what covers it there. */
export const deadTouches = (page: Page) =>
  page.evaluate(() => {
    interface Style {
      [name: string]: unknown
      elevation?: number
    }
    const flat = (style: unknown): Style =>
      Array.isArray(style) ? Object.assign({}, ...style.map(flat)) : Object(style)

    /**
     * Android makes no view of its own from a plain element: what lies in it belongs to the view around it. There the
     * more raised of two views gets a touch first, wherever they stand in the page.
     */
    function androidView(element: Element) {
      const [, host] = Object.entries(element).find(([key]) => key.startsWith('__reactFiber$')) ?? []
      const {collapsable, ...props} = Object(host?.return?.memoizedProps)
      const style = flat(props.style)
      const {transform, opacity, overflowY} = getComputedStyle(element)
      const elevation = style.elevation ?? 0
      const isOwn = collapsable === false || elevation > 0 || style.zIndex !== undefined
      return {
        elevation,
        isOwn: isOwn || transform !== 'none' || opacity !== '1' || overflowY !== 'visible',
      }
    }

    const nameOf = (element: Element) =>
      element.getAttribute('data-testid') ?? element.textContent?.slice(0, 30)
    const parentsOf = (element: Element): Element[] =>
      element.parentElement ? [element.parentElement, ...parentsOf(element.parentElement)] : []

    function faultOf(element: Element) {
      const box = element.getBoundingClientRect()
      const [x, y] = [box.x + box.width / 2, box.y + box.height / 2]
      const topmost = document.elementFromPoint(x, y)
      if (!topmost) return
      const parents = parentsOf(element)

      if (element.contains(topmost)) {
        if (element.getAttribute('tabindex') !== '0') return
        let isMoved = false
        for (const parent of parents) {
          const {left, right, top, bottom, width, height} = parent.getBoundingClientRect()
          const isInside = x >= left && x <= right && y >= top && y <= bottom
          // The browser's modals, and the marks of its map, hang on boxes without an area.
          if (width * height === 0) return
          // A view on Android gets no touch that falls outside its parent.
          if (isMoved && !isInside) return `${nameOf(element)} has been moved out of its parent`
          isMoved ||= getComputedStyle(parent).transform !== 'none'
        }
        return
      }

      const {elevation} = androidView(element)
      const parent = parents.find(parent => androidView(parent).isOwn)
      const isAbove = element.compareDocumentPosition(topmost) & Node.DOCUMENT_POSITION_FOLLOWING
      if (!elevation || !isAbove || !parent?.contains(topmost)) return
      const between = [topmost, ...parentsOf(topmost)].filter(
        view => view !== parent && parent.contains(view),
      )
      const cover = between.findLast(view => androidView(view).isOwn) ?? topmost
      if (androidView(cover).elevation < elevation)
        return `${nameOf(element)} takes touches through ${nameOf(cover)}`
    }
    return [...document.body.querySelectorAll('*')].flatMap(element => faultOf(element) ?? [])
  })
