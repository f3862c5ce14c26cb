const FIELD = /TextInput/
const FRAME = {x: 0, y: 0, width: 412, height: 300}

/** A view's members can be written, but aren't listed, as with the system's own. */
function view(members) {
  const made = {}
  for (const [name, value] of Object.entries(members))
    Object.defineProperty(made, name, {value, writable: true})
  return made
}

/** The system's side of what is drawn: it keeps the tree, and tells each view once where it lies. */
module.exports = ({soon}, {fields, maps, windows}) => {
  /** The views of each surface. */
  const surfaces = new Map()
  const laidOut = new Set()
  let dispatch
  /** Gets the rest of a touch, and keeps it from whatever would scroll inside, or also outside. */
  let taker
  let writings = 0

  const copy = ({tag, name, handle, props}, changes, children) =>
    view({tag, name, handle, props: {...props, ...changes}, children})

  function layOut(views) {
    for (const {tag, props, handle, children} of views) {
      if (!laidOut.has(tag)) {
        laidOut.add(tag)
        if (props?.onLayout) dispatch(handle, 'topLayout', {layout: FRAME, target: tag})
      }
      layOut(children)
    }
  }

  const mapsIn = views =>
    views.flatMap(view => (view.name === 'RNMapsMapView' ? view : mapsIn(view.children)))

  const fieldOf = ({tag, handle}) => ({tag, tell: event => dispatch(handle, event, {target: tag})})

  /** "start", "move", "end" or "cancel". */
  function tellTouch({tag, handle}, kind, {x = 200, y = 700, timestamp = 0} = {}) {
    const finger = {identifier: 0, target: tag, pageX: x, pageY: y, timestamp}
    const isDown = kind === 'start' || kind === 'move'
    const event = `topTouch${kind[0].toUpperCase()}${kind.slice(1)}`
    dispatch(handle, event, {...finger, touches: isDown ? [finger] : [], changedTouches: [finger]})
  }

  /** A finger taps, always at one point of the screen. Tells which view has taken the touch. */
  function touch(touched, timestamp) {
    tellTouch(touched, 'start', {timestamp})
    const taken = taker?.view
    tellTouch(touched, 'end', {timestamp})
    if (FIELD.test(touched.name) && touched.props?.editable !== false) fields.focus(fieldOf(touched))
    return taken
  }

  /** As the keyboard does. What the script itself puts into a field is told by nobody. */
  function write({tag, handle, props}, text) {
    writings += 1
    dispatch(handle, 'topChange', {text: fields.edit(props, text), eventCount: writings, target: tag})
  }

  globalThis.nativeFabricUIManager = {
    createNode: (tag, name, _surface, props, handle) => view({tag, name, props, handle, children: []}),
    cloneNode: node => copy(node, null, [...node.children]),
    cloneNodeWithNewChildren: (node, children = []) => copy(node, null, [...children]),
    cloneNodeWithNewProps: (node, props) => copy(node, props, [...node.children]),
    cloneNodeWithNewChildrenAndProps: (node, first, second) =>
      Array.isArray(first) ? copy(node, second, [...first]) : copy(node, first, []),
    createChildSet: () => [],
    appendChild(parent, child) {
      parent.children.push(child)
      return parent
    },
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot(surface, views) {
      surfaces.set(surface, views)
      soon(() => layOut(views))
      soon(() => windows.follow(views))
      soon(() => maps.follow(mapsIn(views), dispatch))
    },
    registerEventHandler(handler) {
      dispatch = handler
      windows.listen(handler)
    },
    measure: (_node, tell) => tell(0, 0, 412, 100, 0, 0),
    measureInWindow: (_node, tell) => tell(0, 0, 412, 100),
    measureLayout: (_node, _relative, _fail, tell) => tell(0, 0, 412, 100),
    measureInstance: () => ({x: 0, y: 0, width: 412, height: 100}),
    getRelativeLayoutMetrics: () => [0, 0, 412, 100],
    getBoundingClientRect: () => [0, 0, 412, 100],
    findShadowNodeByTag_DEPRECATED: () => null,
    getViewTransitionInstance: () => null,
    findNodeAtPoint: (_node, _x, _y, tell) => tell(null),
    compareDocumentPosition: () => 0,
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
    setNativeProps() {},
    dispatchCommand(node, command, args) {
      if (command === 'focus' || command === 'blur') fields[command](fieldOf(node))
      else maps.command(node, command, args)
    },
    setIsJSResponder(view, isTaker, isAlone) {
      taker = isTaker ? {view, isAlone} : undefined
    },
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  }

  return {surfaces, touch, tellTouch, write, taker: () => taker}
}
