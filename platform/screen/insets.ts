import {keep, kept} from '../phone/kept'
import {createListeners} from '../phone/listeners'
import type {Insets} from './contract'

/** The insets of the phone that a browser stands for: none, until the hand sets some. */
const NO_INSETS: Insets = {top: 0, bottom: 0, left: 0, right: 0}

const listeners = createListeners<Insets>()

export const currentInsets = () => kept('insets', NO_INSETS)

export function changeInsets(change: Partial<Insets>) {
  const insets = {...currentInsets(), ...change}
  keep('insets', insets)
  listeners.tellAll(insets)
}

export const onInsetsChange = listeners.add
