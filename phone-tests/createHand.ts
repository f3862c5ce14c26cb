import {setTimeout as sleep} from 'node:timers/promises'
import type {DrawnView, Fiber, RunningPhone} from './startPhone'

const PATIENCE_MS = 60_000
const LOOK_EVERY_MS = 100

const RAW_TEXT = 'RCTRawText'
const isText = ({name}: DrawnView) => /Text/.test(name) && name !== RAW_TEXT
const textOf = ({name, props, children}: DrawnView): string =>
  name === RAW_TEXT ? String(props?.text) : children.map(textOf).join('')

const PRESS = {
  nativeEvent: {},
  preventDefault() {},
  stopPropagation() {},
  persist() {},
  isDefaultPrevented: () => false,
}

/** From a view's component up to `from`. React holds two of each, and only those below its `current` root are drawn. */
function pathTo(tag: number, from: Fiber | null | undefined): Fiber[] | undefined {
  for (let fiber = from; fiber; fiber = fiber.sibling) {
    if (fiber.stateNode?.canonical?.nativeTag === tag) return [fiber]
    const path = pathTo(tag, fiber.child)
    if (path) return [...path, fiber]
  }
}

interface Sought {
  /** For the message when it never comes. */
  what: string
  find(): DrawnView | undefined
}

/** The hand that holds the phone: it finds what is drawn, and presses or fills it. */
export function createHand({device, drag}: RunningPhone) {
  const inside = (views: DrawnView[]): DrawnView[] => views.flatMap(view => [view, ...inside(view.children)])
  const views = () => inside([...device.surfaces.values()].flat())

  const texts = () => [...new Set(views().filter(isText).map(textOf))].filter(Boolean)
  const byId = (id: string | RegExp): Sought => ({
    what: String(id),
    find: () =>
      views().findLast(({props}) => {
        const testID = props?.testID ?? ''
        return typeof id === 'string' ? testID === id : id.test(testID)
      }),
  })
  const byText = (text: string): Sought => ({
    what: text,
    find: () => views().findLast(view => isText(view) && textOf(view) === text),
  })

  async function until(what: string, isSo: () => unknown) {
    const end = Date.now() + PATIENCE_MS
    while (!isSo()) {
      if (Date.now() > end)
        throw new Error(`Never came: ${what}. On the screen: ${texts().slice(-40).join(' | ')}`)
      await sleep(LOOK_EVERY_MS)
    }
  }

  /** From a view's own component outwards. */
  function componentsOf({tag, handle}: DrawnView) {
    let root = handle
    while (root.return) root = root.return
    return pathTo(tag, root.stateNode?.current) ?? []
  }

  /** What the nearest component around a view does for an event, unless it is disabled. */
  function listenerOf(view: DrawnView | undefined, name: 'onPress' | 'onChangeText') {
    for (const {memoizedProps} of view ? componentsOf(view) : []) {
      const {[name]: listener, disabled} = memoizedProps ?? {}
      if (typeof listener === 'function') return disabled ? undefined : listener
    }
  }

  async function tap({what, find}: Sought) {
    await until(`onPress of ${what}`, () => listenerOf(find(), 'onPress'))
    const event = device.adopt(PRESS)
    device.soon(() => listenerOf(find(), 'onPress')?.(event))
  }

  /** A real touch, always at one point of the screen. Tells which view has taken it. */
  async function touch({what, find}: Sought, timestamp: number) {
    await until(what, find)
    const takers: (DrawnView | undefined)[] = []
    device.soon(() => takers.push(device.touch(find(), timestamp)))
    await until(`the end of a touch on ${what}`, () => takers.length)
    return takers[0]
  }

  /** The views around one, from its parent outwards. */
  const parentsOf = (target: DrawnView): DrawnView[] => {
    const parent = views().find(({children}) => children.includes(target))
    return parent ? [parent, ...parentsOf(parent)] : []
  }

  return {
    views,
    texts,
    textOf,
    byId,
    byText,
    until,
    see: ({what, find}: Sought) => until(what, find),
    tap,
    touch,
    /** Tells what it has scrolled. */
    async drag({what, find}: Sought, finger: Parameters<typeof drag>[2]) {
      await until(what, find)
      const target = find()
      if (!target) throw new Error(`${what} has gone`)
      return drag(target, parentsOf(target), finger)
    },
    async type({what, find}: Sought, text: string) {
      await until(`a field that takes text: ${what}`, () => listenerOf(find(), 'onChangeText'))
      device.soon(() => {
        const field = find()
        if (field) device.write(field, text)
      })
    },
    /** Beside a field: where the first tap would only hide the keyboard. */
    listsThatTakeTaps() {
      const screens = new Map<DrawnView | undefined, {hasField?: boolean; lists: DrawnView[]}>()
      function sort(drawn: DrawnView[], screen?: DrawnView) {
        for (const view of drawn) {
          const own = /Screen$|ModalHostView/.test(view.name) ? view : screen
          const known = screens.get(own) ?? {lists: []}
          screens.set(own, known)
          if (/TextInput/.test(view.name)) known.hasField = true
          if (/ScrollView$/.test(view.name)) known.lists.push(view)
          sort(view.children, own)
        }
      }
      sort([...device.surfaces.values()].flat())
      return [...screens.values()]
        .filter(({hasField}) => hasField)
        .flatMap(({lists}) => lists)
        .filter(
          list =>
            !/handled|always/.test(String(componentsOf(list)[0]?.memoizedProps?.keyboardShouldPersistTaps)),
        )
        .map(list => `A list takes the first tap: ${inside([list]).filter(isText).map(textOf).slice(0, 3)}`)
    },
    /** A phone doesn't draw them. */
    textsOutsideTexts: () =>
      views()
        .filter(view => !isText(view))
        .flatMap(({name, children}) =>
          children
            .filter(child => child.name === RAW_TEXT)
            .map(child => `"${child.props?.text}" stands outside a text, in ${name}`),
        ),
  }
}
