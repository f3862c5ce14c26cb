import {createContext, type PropsWithChildren, use, useMemo} from 'react'
import {InsetsProvider, useInsets} from '~/platform/screen'
import type {Insets} from '~/platform/screen/contract'
import type {Theme} from '../theme/Theme'
import {ThemeContext, useTheme} from '../theme/useTheme'
import {useWindowAdditionalInsetsData, WindowAdditionalInsetsContext} from './WindowAdditionalInsetsProvider'
import type {AdditionalInsets} from './windowInsets'

/** All that says how far to keep from the edges: of the safe area, of the kit, and of the kit's style sheets. */
interface Edges {
  device: Insets
  margins: AdditionalInsets
  theme: Theme
}

interface Taken {
  /** What lies between the component and the window's bottom edge. */
  bottom: number
  /** Something around it gives way to the keyboard. */
  keyboard: boolean
  /** What the window has without any of that. */
  window?: Edges
}

const NOTHING: Taken = {bottom: 0, keyboard: false}
const TakenContext = createContext(NOTHING)

export const useTaken = () => use(TakenContext)

function useEdges(): Edges {
  const device = useInsets()
  const margins = useWindowAdditionalInsetsData()
  const theme = useTheme()
  return useMemo(() => ({device, margins, theme}), [device, margins, theme])
}

function Inside({taken, edges, children}: PropsWithChildren<{taken: Taken; edges: Edges}>) {
  return (
    <TakenContext value={taken}>
      <InsetsProvider value={edges.device}>
        <WindowAdditionalInsetsContext value={edges.margins}>
          <ThemeContext value={edges.theme}>{children}</ThemeContext>
        </WindowAdditionalInsetsContext>
      </InsetsProvider>
    </TakenContext>
  )
}

interface Props extends PropsWithChildren {
  top?: boolean
  bottom?: boolean
  keyboard?: boolean
}

/** Stands inside whatever keeps clear of the phone's bars or the keyboard: nothing within has to do it again. */
export function InsetsTaken({top = false, bottom = false, keyboard = false, children}: Props) {
  const around = useTaken()
  const edges = useEdges()
  const taken = useMemo(
    () => ({
      bottom: around.bottom + (bottom ? edges.theme.insets.bottom : 0),
      keyboard: around.keyboard || keyboard,
      window: around.window ?? edges,
    }),
    [around, edges, bottom, keyboard],
  )
  return (
    <Inside taken={taken} edges={edgesLeft(edges, top, bottom)}>
      {children}
    </Inside>
  )
}

/** Stands around screens over whose bottom the app has a bar of its own. It counts as a part of the phone's. */
export function UnderBar({height, children}: PropsWithChildren<{height: number}>) {
  const edges = useEdges()
  const raised = useMemo(() => {
    const {device, margins, theme} = edges
    const {additionalBottom} = theme.insets
    return {
      device: {...device, bottom: device.bottom + height},
      // So high a bar would pass for one of three buttons, which has another margin: that of the phone's own stays.
      margins: {
        ...margins,
        insetAndroidWithNavigationBar: additionalBottom,
        insetIOSWithBottomBar: additionalBottom,
      },
      theme: {...theme, insets: {...theme.insets, bottom: theme.insets.bottom + height}},
    }
  }, [edges, height])
  const taken = useMemo(() => ({...NOTHING, window: edges}), [edges])
  return (
    <Inside taken={taken} edges={raised}>
      {children}
    </Inside>
  )
}

/** Stands in a system window: that begins at the screen's edges again, whatever opens it. */
export function InsetsOfWindow({children}: PropsWithChildren) {
  const {window} = useTaken()
  return window ? (
    <Inside taken={NOTHING} edges={window}>
      {children}
    </Inside>
  ) : (
    children
  )
}

const edgesInside = new WeakMap<Theme, Record<string, Edges>>()

/** One record for all frames that take the same: their content shares its style sheets. */
function edgesLeft(edges: Edges, top: boolean, bottom: boolean) {
  if (!top && !bottom) return edges
  const {device, margins, theme} = edges
  const known = edgesInside.get(theme) ?? {}
  edgesInside.set(theme, known)
  const none = {...(top && {top: 0}), ...(bottom && {bottom: 0})}
  const inside = known[`${top} ${bottom}`] ?? {
    device: {...device, ...none},
    margins: bottom ? NO_MARGINS : margins,
    theme: {...theme, insets: {...theme.insets, ...none, ...(bottom && {additionalBottom: 0})}},
  }
  known[`${top} ${bottom}`] = inside
  return inside
}

/** They would add to a bottom of 0. */
const NO_MARGINS: AdditionalInsets = {
  insetAndroidWithNavigationBar: 0,
  insetAndroidWithGestureBar: 0,
  insetAndroidWithoutBars: 0,
  insetIOSWithBottomBar: 0,
  insetIOSWithoutBars: 0,
}
