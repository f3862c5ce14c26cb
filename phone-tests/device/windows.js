const SLIDE_MS = 500

/**
 * An iPhone's windows lie in one pile, and move one at a time. It loses what is to open over a window that carries
 * another already, be that one on its way out. Whoever closes a window with another above it closes only the other:
 * the window stays, mostly unseen, and takes every touch. Android knows no such pile.
 */
module.exports = ({os, fault}, {clock}) => {
  const screen = {name: 'the screen'}
  const hosts = new Map()
  let dispatch

  function open(window, beneath = screen, isSliding = false, whenOpen = () => undefined) {
    if (os === 'android') return void clock.soon(whenOpen)
    if (beneath.above || beneath.isMoving || beneath.isLost) {
      window.isLost = true
      const state = beneath.above ? `carries ${beneath.above.name}` : 'moves or is lost itself'
      return fault(`lost: ${window.name} opens over ${beneath.name}, which ${state}`)
    }
    beneath.above = window
    window.beneath = beneath
    move(window, isSliding, whenOpen)
  }

  function close(window, isSliding = false, whenClosed = () => undefined) {
    if (os === 'android') return void clock.soon(whenClosed)
    if (window.isLost) return
    const {above = window} = window
    if (above !== window) fault(`frozen: ${window.name} can't close beneath ${above.name}`)
    if (above.isMoving) return above === window && fault(`frozen: ${window.name} can't close while it moves`)
    above.isClosing = true
    move(above, isSliding, () => {
      above.beneath.above = undefined
      whenClosed()
    })
  }

  function move(window, isSliding, then) {
    if (!isSliding) return then()
    window.isMoving = true
    clock.start(() => {
      window.isMoving = false
      then()
    }, SLIDE_MS)
  }

  function inFront() {
    let window = screen
    while (window.above && !window.above.isClosing) window = window.above
    return window
  }

  /** The app's own windows come and go with their views. */
  function follow(views) {
    const drawn = new Set()
    const wishes = []
    const look = (views, beneath) => {
      for (const {tag, name, props, handle, children} of views) {
        if (name !== 'RCTModalHostView') {
          look(children, beneath)
          continue
        }
        drawn.add(tag)
        const host = hosts.get(tag) ?? {}
        hosts.set(tag, host)
        Object.assign(host, {handle, isSliding: props.animationType !== 'none'})
        if (props.visible && !host.window) {
          host.window = {name: `a window with ${nameOf(children)}`}
          wishes.push(() => open(host.window, beneath, host.isSliding, () => dispatch(handle, 'topShow', {})))
        }
        if (!props.visible) wishes.push(() => hide(host))
        look(children, host.window ?? beneath)
      }
    }
    look(views, screen)
    // The toolkit takes views away before it puts new ones in.
    for (const [tag, host] of [...hosts]) {
      if (drawn.has(tag)) continue
      hosts.delete(tag)
      wishes.unshift(() => hide(host))
    }
    for (const act of wishes) act()
  }

  function hide(host) {
    const {window, handle, isSliding} = host
    if (!window) return
    host.window = undefined
    close(window, isSliding, () => dispatch(handle, 'topDismiss', {}))
  }

  return {
    open,
    close,
    inFront,
    follow,
    listen(to) {
      dispatch = to
    },
  }
}

/** Its first text or name, so that a fault tells which window it is. */
function nameOf(views) {
  for (const {props, children} of views) {
    const name = props?.testID ?? props?.text ?? nameOf(children)
    if (name) return name
  }
}
