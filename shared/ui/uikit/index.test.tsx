/*
 * Guards what the kit's index gives to the rest of the app. The first test compares the names that
 * the index defines at run time with a list written by hand, so both an export that isn't listed
 * and a listed name without an export make it fail. The second looks at two of those exports
 * themselves, since a right name could still stand for the wrong component.
 */
import {TouchableOpacity, TouchableWithoutFeedback} from 'react-native-gesture-handler'
import * as kit from '.'

/** What features may take from the kit. A name is added here on purpose, or stays inside. */
const PUBLIC_NAMES = `
ActionToastWithButton ActionToastWithCancel adaptFontSizePredefinedConfigForHeadingL
adaptFontSizePredefinedConfigForHeadingM AttachFiles AutoSuggest AutoSuggestView AutoSuggestWithQuery Avatar
Badge BaseInputContainer BOTTOM_SHEET_BORDER_RADIUS BOTTOM_SHEET_HANDLE_HEIGHT BottomBar BottomSheet
bottomSheetHandleStyles BottomSheetInput BottomSheetInputComponent BottomSheetKeyboardFooter
BottomSheetScrollView BottomSheetSuggestContainer BottomSheetWrapper buildScrollEventsHandlersHook Button
ButtonsGroup calcHeadingSize Calendar Carousel CAROUSEL_MARGIN_BETWEEN_ITEMS CarouselIndicator
changeRgbaAlpha Checkbox Chip CircleDiameterBySize CircularProgress ContextMenuModal Counter
createAnimatedFunctionComponent createMicroBottomSheetScrollableComponent createStyleSheet DayCalendar
DefaultAutoSuggestItem Divider DoubleInput EmptyState GestureTypeProvider getButtonHeightBySize getFonts
getHighlightedPartsForAutoSuggest getInputParamsBySize getLayoutHeight getLayoutInfo getLayoutWidth
getScreenBreakpoint getSuggestions Gradient hasScrollReachedBottom hideToast Icon32MessageBubbleAsPng
Icon32PhoneAsPng Icon40CheckAsPng Icon48BookmarkAsPng Icon48EyeOffAsPng Icon48FiZapAsPng Icon48SearchAsPng
IconButton Image ImageGallery InfoBlock Input InputChip InputForm InputGroup InputRow InvisibleInput
isDateEqual LegacyIcon linearInterpolation Loader LoaderText LoadingDots Logo MarkdownTypography MetroGroup
MICRO_BOTTOM_SHEET_BORDER_RADIUS MICRO_BOTTOM_SHEET_BORDER_RADIUS_SMALL MICRO_BOTTOM_SHEET_HANDLE_HEIGHT
MICRO_BOTTOM_SHEET_HANDLE_TOP MICRO_BOTTOM_SHEET_HANDLE_UPSCALED_HEIGHT MicroBottomSheet
MicroBottomSheetAsModal MicroBottomSheetFlashList MicroBottomSheetFlatList MicroBottomSheetScrollView
MicroBottomSheetSectionList MicroBottomSheetVirtualizedList MODAL_HEADER_HANDLER NavigationBarPlaceholder
Notification NotificationAnimation NotificationGestures PermissionError PermissionPopup PhoneInput Popup
Radio SadManImage SAFE_TOP_FOR_UNSAFE_HEADER SegmentedControl Shake showAlert showToast Skeleton
SkeletonWithAnimation SmallTextRow Spinner StarGroup Switcher TextAction TextActionWithLoader TextRow
ThemeProvider TimePicker TitleRow ToastController ToastText TOKENS TouchableOpacity TouchableScale
TouchableWithoutFeedback Typography UIKitProvider UnknownError useAdaptedFontSize useAnimatedTitle
useBottomSheetDynamicSnapPoints useButtonIconColor useCombinedRef useDelayedAutofocus useDividerOnScroll
useElementLayout useEmptyBottomBarHeight useFullScreenBottomSheetHeightWithWindowInsets
useFullScreenHeightWithWindowInsets useImageSize useMaskedInputValue useMicroBottomSheetContext
useMicroBottomSheetHandleStyle useModalSheet usePatternCheckWithFormatting useScreenBreakpoint useShakeAnimation
useSheetRoom useSlideAnimation useSlideAppearanceAnimation useStatusBarStyle useStyleSheet useSuggestionsFetcher useTheme
useTitleDividerOnScroll useWindowAdditionalInsetsData useWindowInsets Vibro WindowAdditionalInsetsProvider
`
  .trim()
  .split(/\s+/)

// The list is one text cut at white space, so line breaks in it mean nothing. The `trim` before
// the split is needed: without it the line breaks at both ends would add two empty names, which no
// export matches.
test('the index holds the public names and no others', () => {
  // Types leave no entry here, so an exported type needs no place in the list. An export whose
  // value is undefined is dropped and counts as missing if it is listed, while one that is null
  // would still count.
  const defined = Object.entries(kit).flatMap(([name, value]) => (value === undefined ? [] : [name]))
  // Both sides are sorted, so the list may keep any order. `sort` puts capitals before small
  // letters: `BOTTOM_SHEET_BORDER_RADIUS` comes before `Badge` here, though the list has them the
  // other way round. A name listed twice fails, because the lengths then differ. The list is
  // copied first, since `sort` changes the array it is called on.
  expect(defined.sort()).toEqual([...PUBLIC_NAMES].sort())
})

// React Native has touchables of the same names, so the list of names can't tell the two kinds
// apart.
test('its touchables are those of the gesture library', () => {
  // `toBe` asks for the very same component: a wrapper around it would fail, even if it behaved
  // alike.
  expect(kit.TouchableOpacity).toBe(TouchableOpacity)
  expect(kit.TouchableWithoutFeedback).toBe(TouchableWithoutFeedback)
})
