import type {ReactNode} from 'react'
import type {SharedValue} from 'react-native-reanimated'

/** Android tells only the two "did" events, an iPhone all four. */
export type KeyboardEventName = 'willShow' | 'didShow' | 'willHide' | 'didHide'

export interface KeyboardMove {
  /** Where the keyboard ends up: how far it reaches over the phone's own bar, in points; 0 when it hides. */
  height: number
  /** Milliseconds; always 0 on Android. */
  duration: number
  easing: 'easeIn' | 'easeOut' | 'easeInEaseOut' | 'linear' | 'keyboard'
}

export interface Keyboard {
  /** Returns what ends the subscription. */
  subscribe(event: KeyboardEventName, listener: (move: KeyboardMove) => void): () => void
  isShown(): boolean
  /** Hides the keyboard and takes the focus from the text field. */
  dismiss(): void
}

/** Stands around the whole app: `useKeyboardFrames` gets its frames from it. */
export type KeyboardProvider = (props: {children: ReactNode}) => ReactNode

/** The keyboard in each frame of its slide, for animated styles. */
export type UseKeyboardFrames = () => {
  /** The height that it has when it is open, from the screen's edge; kept while it hides. */
  openHeight: SharedValue<number>
  /** From 0, hidden, to 1, open. */
  progress: SharedValue<number>
}
