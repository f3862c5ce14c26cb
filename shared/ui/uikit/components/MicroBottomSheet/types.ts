import type {PropsWithChildren, Ref, RefObject} from 'react'
import type {ColorValue, StyleProp, ViewStyle} from 'react-native'

export type MicroBottomSheetType = 'fullHeight' | 'screen' | 'contentHeight'

export interface MicroBottomSheetRef {
  open(): void
  close(): void
}

/** The worklets run first, on the UI thread. */
export interface MicroBottomSheetCallbacks {
  /** The sheet begins to slide away. The others tell of the end of an animation. */
  onClosing?: () => void
  onOpened?: () => void
  onOpenedWorklet?: () => void
  /** A closed sheet still covers the screen: remove it here. */
  onClosed?: () => void
  onClosedWorklet?: () => void
}

export interface MicroBottomSheetProps extends PropsWithChildren, MicroBottomSheetCallbacks {
  ref?: Ref<MicroBottomSheetRef>
  type?: MicroBottomSheetType
  /** Stands open from the start, without an animation and without `onOpened`. */
  initiallyOpened?: boolean
  style?: StyleProp<ViewStyle>
  handleStyle?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  backgroundColor?: ColorValue
  /** The content starts at the sheet's top edge, under the handle. */
  transparentHandle?: boolean
  enableContentPanningGesture?: boolean
  /** While it holds false, the back button passes the sheet by. */
  enableHardwareBackRef?: RefObject<boolean>
  /** Keeps the sheet as it is, with all that was typed in it, where it can't be seen, touched or closed by the back button. */
  isOutOfSight?: boolean
  /** Adds a spacer to the layer, above the sheet, that grows with the keyboard. It does not move the sheet. */
  keyboardHandlingEnabled?: boolean
  testID?: string
}
