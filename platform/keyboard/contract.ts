import type {ComponentType, ReactNode} from 'react'
import type {ViewProps} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

/** Android tells only the two "did" events, an iPhone all four. */
export type KeyboardEventName = 'willShow' | 'didShow' | 'willHide' | 'didHide'

export interface KeyboardMove {
  /** Where the keyboard ends up: its height in points, 0 when it hides. */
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

/** Stands around the whole app: `useKeyboardFrames` and `KeyboardAvoidingView` get their frames from it. */
export type KeyboardProvider = (props: {children: ReactNode}) => ReactNode

/** The keyboard in each frame of its slide, for animated styles. */
export type UseKeyboardFrames = () => {
  /** The height that it has when it is open; kept while it hides. */
  openHeight: SharedValue<number>
  /** From 0, hidden, to 1, open. */
  progress: SharedValue<number>
}

export interface KeyboardAvoidingViewProps extends ViewProps {
  /** Without one the view stays as it is. */
  behavior?: 'padding' | 'height'
  enabled?: boolean
  /** From the top of the screen to the view's parent. */
  keyboardVerticalOffset?: number
  /** The view finds out where its parent is, as under a header; the offset is then added to that. */
  automaticOffset?: boolean
}

/** Gives up as much of its bottom as the keyboard covers. */
export type KeyboardAvoidingView = ComponentType<KeyboardAvoidingViewProps>
