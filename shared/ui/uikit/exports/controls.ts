export {AutoSuggest, type AutoSuggestProps} from '../components/AutoSuggest/AutoSuggest'
export {AutoSuggestView, type AutoSuggestViewProps} from '../components/AutoSuggest/AutoSuggestView'
export {AutoSuggestWithQuery} from '../components/AutoSuggest/AutoSuggestWithQuery'
export {
  type AutoSuggestItemProps,
  DefaultAutoSuggestItem,
} from '../components/AutoSuggest/DefaultAutoSuggestItem'
export {
  type AutoSuggestItem,
  getHighlightedPartsForAutoSuggest,
  getSuggestions,
} from '../components/AutoSuggest/suggestions'
export {useSuggestionsFetcher} from '../components/AutoSuggest/useSuggestionsFetcher'
export {Calendar, type CalendarProps} from '../components/Calendar/Calendar'
export {isDateEqual} from '../components/Calendar/compareDates'
export {Checkbox, type CheckboxProps} from '../components/Checkbox/Checkbox'
export {Chip} from '../components/Chip/Chip'
export type {ChipProps} from '../components/Chip/chipProps'
export {Divider} from '../components/Divider/Divider'
export {DoubleInput} from '../components/DoubleInput/DoubleInput'
export {Gradient} from '../components/Gradient/Gradient'
export {BaseInputContainer} from '../components/Input/BaseInputContainer'
export {Input, type InputProps} from '../components/Input/Input'
export {InputRow} from '../components/Input/InputRow'
export {InputChip} from '../components/InputChip/InputChip'
export {InputForm} from '../components/InputForm/InputForm'
export {InputGroup} from '../components/InputGroup/InputGroup'
export {InvisibleInput} from '../components/InvisibleInput/InvisibleInput'
export {LoaderText} from '../components/LoaderText/LoaderText'
export {MetroGroup} from '../components/MetroGroup/MetroGroup'
export type {MetroLineColors, MetroMarker} from '../components/MetroGroup/metroMarkers'
export {PhoneInput, type PhoneInputProps} from '../components/PhoneInput/PhoneInput'
export {Radio} from '../components/Radio/Radio'
export {SegmentedControl} from '../components/SegmentedControl/SegmentedControl'
export {StarGroup} from '../components/StarGroup/StarGroup'
export {Switcher} from '../components/Switcher/Switcher'
export {TextRow, type TextRowProps} from '../components/TextRow/TextRow'
export {TimePicker, type TimePickerProps} from '../components/TimePicker/TimePicker'
export type {ToggleProps} from '../components/Toggle/toggleLook'
