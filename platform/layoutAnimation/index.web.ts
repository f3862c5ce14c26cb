import type {LayoutAnimation} from './contract'

/** In a browser the change is there at once. */
export const layoutAnimation: LayoutAnimation = {animateNext() {}}
