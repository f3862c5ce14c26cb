/**
 * The older kit. This door loads all of it, the table of pictures too: what the first screen draws imports the
 * defining file instead. The list rows have a door of their own, `presets`.
 */
export {ActionsBar} from './actionsBar/ActionsBar'
export {actionsBarStyles} from './actionsBar/actionsBarStyles'
export {ACTION_BAR_HEIGHT, ACTIONS_BAR_CUTOUT_MARGIN, ACTIONS_BAR_HEIGHT} from './actionsBar/heights'
export {OpacityScaleAppear} from './animations/OpacityScaleAppear'
export {ScaleOnPress} from './animations/ScaleOnPress'
export {Shaker, type ShakerHandle} from './animations/Shaker'
export {type ShowHideHandle, ShowHideOnTimeout} from './animations/ShowHideOnTimeout'
export {UniversalAppearAnimation} from './animations/UniversalAppearAnimation'
export {AddFab} from './buttons/AddFab'
export {HeaderBackButton} from './buttons/HeaderBackButton'
export {NativeButton, NativeButtonSize} from './buttons/NativeButton'
export {NavigationButton} from './buttons/NavigationButton'
export {applyOpacity} from './colors/applyOpacity'
export {CompoundText} from './compound/CompoundText'
export type {CompoundBlock, CompoundTextPart} from './compound/compoundTypes'
export {
  CHECKBOX_SIZE,
  CircleCheckbox,
  CircleCheckboxesThemes,
  CircleCheckboxState,
} from './fields/CircleCheckbox'
export {Input} from './fields/input/Input'
export {InputStyles} from './fields/input/InputStyles'
export type {InputHandle, InputProps} from './fields/input/inputTypes'
export {Switch} from './fields/Switch'
export {NewNativeSearchBar, type SearchBarHandle} from './fields/searchBar/NewNativeSearchBar'
export {NativeSearchBarType} from './fields/searchBar/searchBarStyles'
export {ProfileStatsDiagramSize} from './gauge/diagrams'
export {ProfileStatsDiagram, ProfileStatsDiagramContainer} from './gauge/ProfileStatsDiagram'
export {Accordion} from './layout/Accordion'
export {BlurIOS} from './layout/BlurIOS'
export {DefaultStatusBar} from './layout/DefaultStatusBar'
export {Divider} from './layout/Divider'
export {FlexRow} from './layout/FlexRow'
export {FoldingClip} from './layout/FoldingClip'
export {InfoBlock} from './layout/InfoBlock'
export {KeyboardAvoidingView} from './layout/KeyboardAvoidingView'
export {useScreenInsets} from './layout/useScreenInsets'
export {ANIMATED_DOT_SIZES, AnimatedDots} from './loaders/AnimatedDots'
export {CustomActivityIndicator} from './loaders/CustomActivityIndicator'
export {BOTTOM_OFFSET_FOR_LISTING, LoadingMoreForListing} from './loaders/LoadingMoreForListing'
export {ModalActivitiInticator} from './loaders/ModalActivitiInticator'
export {BADGE_SIZE_ENUM, Badge} from './marks/Badge'
export {Chevron} from './marks/Chevron'
export {Tag} from './marks/Tag'
export {R} from './pictures/R'
export {DEFAULT_ANIMATION_OUT_TIMING} from './sheets/BottomModal'
export {BottomSheet} from './sheets/BottomSheet'
export {
  SheetFlatList as BottomSheetDeprecatedFlatList,
  SheetScrollView as BottomSheetDeprecatedScrollView,
} from './sheets/listsInSheet'
export {ScrollingSheetBody, useSheetHeightLimits} from './sheets/ScrollingSheetBody'
export {ModalShutter, type ModalShutterHandle} from './sheets/shutter/ModalShutter'
export {ModalShutterContainerHeight, ModalShutterStyles} from './sheets/shutter/ModalShutterStyles'
export {switchModal} from './sheets/shutter/switchModal'
export {BottomSheetDeprecated} from './sheets/snapping/BottomSheetDeprecated'
export {useBottomSheetScrollDivider} from './sheets/useBottomSheetScrollDivider'
export {CountdownSnackbar, type CountdownSnackbarHandle} from './snackbars/CountdownSnackbar'
export {Snackbar} from './snackbars/Snackbar'
export {TimeoutSnackbar} from './snackbars/TimeoutSnackbar'
export {ORDERS_BOARD_Z_INDEXES, VIEWED_SNIPPET_OPACITY} from './styles/boardLayers'
export {CONSTRAINTS} from './styles/CONSTRAINTS'
export {
  DEFAULT_BORDER_RADIUS,
  DEFAULT_HIT_SLOP,
  IS_ANDROID_WITH_NOTCH,
  keyboardProps,
  MAX_ANDROID_VERSION_NOT_SUPPORTED_DOUBLE_MAP,
  SNACKBAR_DURATION_SHORT,
} from './styles/constants'
export {GlobalStyles} from './styles/GlobalStyles'
export {INDENTS} from './styles/INDENTS'
export {verticalScale} from './styles/scale'
export {Typography} from './styles/Typography'
export {Text} from './text/Text'
export {Timer} from './text/Timer'
export {NativeTouchable, NativeTouchableType} from './touchables/NativeTouchable'
export {RoundedNativeTouchable} from './touchables/RoundedNativeTouchable'
