import type {CDPSession} from '@playwright/test'

/** As fast as Android lets a list fly. A headless browser scrolls by the wheel, but not by a touch gesture. */
const SWIPE = {x: 200, y: 600, yDistance: -3000, speed: 8000, gestureSourceType: 'mouse'} as const

export const swipe = (devTools: CDPSession) => devTools.send('Input.synthesizeScrollGesture', SWIPE)
