import {useEffect, useState} from 'react'
import {keyboard} from '~/platform/keyboard'
import {IS_IOS} from './platformFlags'

/** 0 while the keyboard is hidden. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const subscriptions = [
      keyboard.subscribe(IS_IOS ? 'willShow' : 'didShow', move => setHeight(move.height)),
      keyboard.subscribe('willHide', () => setHeight(0)),
      keyboard.subscribe('didHide', () => setHeight(0)),
    ]
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe()
    }
  }, [])
  return height
}
