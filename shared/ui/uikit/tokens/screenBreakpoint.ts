import {os} from '~/platform/os'
import {screen} from '~/platform/screen'
import type {Size} from '~/platform/screen/contract'
import {type Breakpoint, breakpoints} from './sizes'

export function getScreenBreakpoint({width, height}: Size): Breakpoint {
  const {m} = os.select(breakpoints)
  return width >= m.width && height >= m.height ? 'm' : 's'
}

export const currentScreenBreakpoint = () => getScreenBreakpoint(screen.size())

/** Reads the screen on every call, but draws nothing again when its size changes. */
export const useScreenBreakpoint = currentScreenBreakpoint
