/*
 * Keeps the keyboard's height as React state, fed by the platform's pair of show and hide events
 * until the component unmounts.
 */
import {useEffect, useState} from 'react'
import {keyboard} from '~/platform/keyboard'
import type {KeyboardEventName} from '~/platform/keyboard/contract'
import {IS_IOS} from './platformFlags'

/**
 * iOS announces the move beforehand, Android reports it afterwards.
 */
const MOVES: KeyboardEventName[] = IS_IOS ? ['willShow', 'willHide'] : ['didShow', 'didHide']

/** 0 while the keyboard is hidden. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const stops = MOVES.map(event => keyboard.subscribe(event, move => setHeight(move.height)))
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
  return height
}
