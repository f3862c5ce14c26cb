import {screen} from '~/platform/screen'

/** How long something is on this phone that has to keep step with its texts: the system's settings make them larger. */
export const growWithText = (points: number) => points * screen.window().fontScale
