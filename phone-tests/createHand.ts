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
export function createHand({device}: RunningPhone) {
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

  /** What the nearest component around a view does for an event, unless it is disabled. */
  function listenerOf(view: DrawnView | undefined, name: 'onPress' | 'onChangeText') {
    if (!view) return
    let root = view.handle
    while (root.return) root = root.return
    for (const {memoizedProps} of pathTo(view.tag, root.stateNode?.current) ?? []) {
      const {[name]: listener, disabled} = memoizedProps ?? {}
      if (typeof listener === 'function') return disabled ? undefined : listener
    }
  }

  async function act({what, find}: Sought, name: 'onPress' | 'onChangeText', event: unknown) {
    await until(`${name} of ${what}`, () => listenerOf(find(), name))
    device.soon(() => listenerOf(find(), name)?.(event))
  }

  /** A real touch, always at one point of the screen. Tells which view has taken it. */
  async function touch({what, find}: Sought, timestamp: number) {
    await until(what, find)
    const takers: (DrawnView | undefined)[] = []
    device.soon(() => takers.push(device.touch(find(), timestamp)))
    await until(`the end of a touch on ${what}`, () => takers.length)
    return takers[0]
  }

  return {
    views,
    texts,
    byId,
    byText,
    until,
    see: ({what, find}: Sought) => until(what, find),
    tap: (sought: Sought) => act(sought, 'onPress', device.adopt(PRESS)),
    touch,
    type: (sought: Sought, text: string) => act(sought, 'onChangeText', text),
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
