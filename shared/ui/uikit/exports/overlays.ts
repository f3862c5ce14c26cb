export {BottomSheetScrollView} from '@gorhom/bottom-sheet'
export {BottomSheet, type BottomSheetRef} from '../components/BottomSheet/BottomSheet'
export {BottomSheetInput, BottomSheetInputComponent} from '../components/BottomSheet/BottomSheetInput'
export {BottomSheetKeyboardFooter} from '../components/BottomSheet/BottomSheetKeyboardFooter'
export {
  BottomSheetSuggestContainer,
  type SheetSuggestProps,
} from '../components/BottomSheet/BottomSheetSuggestContainer'
export {BottomSheetWrapper} from '../components/BottomSheet/BottomSheetWrapper'
export {buildScrollEventsHandlersHook} from '../components/BottomSheet/buildScrollEventsHandlersHook'
export {
  BOTTOM_SHEET_BORDER_RADIUS,
  BOTTOM_SHEET_HANDLE_HEIGHT,
  bottomSheetHandleStyles,
} from '../components/BottomSheet/constants'
export {useBottomSheetDynamicSnapPoints} from '../components/BottomSheet/useBottomSheetDynamicSnapPoints'
export {ContextMenuModal} from '../components/ContextMenuModal/ContextMenuModal'
export {
  MICRO_BOTTOM_SHEET_BORDER_RADIUS,
  MICRO_BOTTOM_SHEET_BORDER_RADIUS_SMALL,
  MICRO_BOTTOM_SHEET_HANDLE_HEIGHT,
  MICRO_BOTTOM_SHEET_HANDLE_TOP,
  MICRO_BOTTOM_SHEET_HANDLE_UPSCALED_HEIGHT,
} from '../components/MicroBottomSheet/constants'
export {MicroBottomSheet} from '../components/MicroBottomSheet/MicroBottomSheet'
export {
  MicroBottomSheetAsModal,
  type MicroBottomSheetAsModalProps,
} from '../components/MicroBottomSheet/MicroBottomSheetAsModal'
export {useMicroBottomSheetContext} from '../components/MicroBottomSheet/MicroBottomSheetContext'
export {createMicroBottomSheetScrollableComponent} from '../components/MicroBottomSheet/scrollables/createMicroBottomSheetScrollableComponent'
export {MicroBottomSheetFlashList} from '../components/MicroBottomSheet/scrollables/MicroBottomSheetFlashList'
export {MicroBottomSheetFlatList} from '../components/MicroBottomSheet/scrollables/MicroBottomSheetFlatList'
export {MicroBottomSheetScrollView} from '../components/MicroBottomSheet/scrollables/MicroBottomSheetScrollView'
export {MicroBottomSheetSectionList} from '../components/MicroBottomSheet/scrollables/MicroBottomSheetSectionList'
export {MicroBottomSheetVirtualizedList} from '../components/MicroBottomSheet/scrollables/MicroBottomSheetVirtualizedList'
export type {MicroBottomSheetProps, MicroBottomSheetRef} from '../components/MicroBottomSheet/types'
export {useMicroBottomSheetHandleStyle} from '../components/MicroBottomSheet/useMicroBottomSheetHandleStyle'
export {type ModalSheet, useModalSheet} from '../components/MicroBottomSheet/useModalSheet'
export {Notification} from '../components/Notification/Notification'
export {
  NotificationAnimation,
  type NotificationAnimationRef,
} from '../components/Notification/NotificationAnimation'
export {NotificationGestures} from '../components/Notification/NotificationGestures'
export {PermissionError, type PermissionErrorState} from '../components/PermissionPopup/PermissionError'
export {PermissionPopup} from '../components/PermissionPopup/PermissionPopup'
export {Popup, type PopupProps} from '../components/Popup/Popup'
