import {focusManager, onlineManager} from '@tanstack/react-query'
import type {QuietQueryCache} from './contract'

const listenToNothing = () => undefined

export const quietQueryCache: QuietQueryCache = () => {
  focusManager.setEventListener(listenToNothing)
  focusManager.setFocused(true)
  onlineManager.setEventListener(listenToNothing)
  onlineManager.setOnline(true)
}
