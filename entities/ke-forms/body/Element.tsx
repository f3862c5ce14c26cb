/*
 * Draws one form element by looking up its `type` in a table of renderers. The view around it is
 * registered in the step's refs under the element's prefixed id, which is how the body finds it. A
 * kind without a renderer draws nothing and is logged, and a modal is drawn without the
 * surrounding view.
 */
import {LogTags, logger} from '@vandro/ke-logger'
import {type ComponentType, memo, useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {AddressMap} from '../elements/address/AddressMap'
import {RegistrationAvatar} from '../elements/avatar/RegistrationAvatar'
import {RadioButtonGroup, RadioImageGroup} from '../elements/choices/answerGroups'
import {CheckboxImageGroup} from '../elements/choices/imageTiles'
import {CheckboxGroup, RadioGroup, Toggle} from '../elements/choices/markedRows'
import {Selector} from '../elements/choices/Selector'
import {Copied, CopyGroup} from '../elements/containers/CopyGroup'
import {RowGroup, Wrapper} from '../elements/containers/layout'
import {Button, Link} from '../elements/display/actions'
import {DisplayIcon, ProgressBar, Spacer} from '../elements/display/figures'
import {Notice} from '../elements/display/Notice'
import {Review} from '../elements/display/Review'
import {OrderedList, Text} from '../elements/display/Text'
import {File} from '../elements/files/File'
import {DoubleInput} from '../elements/inputs/DoubleInput'
import {Input} from '../elements/inputs/Input'
import {DatePicker, TimePicker} from '../elements/inputs/pickers'
import {TextArea} from '../elements/inputs/TextArea'
import {CollapsedGroup} from '../elements/sheets/CollapsedGroup'
import {Modal} from '../elements/sheets/Modal'
import {SuggestWithTags} from '../elements/suggest/SuggestWithTags'
import {Tag} from '../elements/suggest/Tag'
import {FORMS_TAGS} from '../failures'
import type {ElementKind} from '../protocol/elementRecords'
import {usePlace} from '../state/stepContext'
import type {ElementProps} from './formContext'
import {fullBleed, MODAL_PADDINGS, PAGE_PADDINGS} from './paddings'

/**
 * Null marks a kind that is known but not drawn by itself.
 */
type Renderer = ComponentType<ElementProps> | null

/**
 * `satisfies` makes the compiler demand an entry for each `ElementKind`, while the wider
 * annotation lets any string be looked up and come back undefined, as an unknown kind does. Keys
 * are the protocol's names: `Textarea` differs from its component in case.
 */
const RENDERERS: Partial<Record<string, Renderer>> = {
  AddressMap,
  Button,
  CheckboxGroup,
  CheckboxImageGroup,
  CollapsedGroup,
  Copied,
  CopyGroup,
  DatePicker,
  DisplayIcon,
  DoubleInput,
  File,
  Input,
  Link,
  Modal,
  Notice,
  OrderedList,
  ProgressBar,
  RadioButtonGroup,
  RadioGroup,
  RadioImageGroup,
  RegistrationAvatar,
  Review,
  RowGroup,
  Selector,
  Spacer,
  SuggestWithTags,
  Tag,
  Text,
  Textarea: TextArea,
  TimePicker,
  Toggle,
  Wrapper,
  // Their groups draw the first two, the address map the third, and nothing the last. One that comes here by itself is
  // the server's mistake, and is logged like an unknown kind.
  CheckItem: null,
  CheckImageItem: null,
  HiddenInput: null,
  SmsPin: null,
} satisfies Record<ElementKind, Renderer>

/** Draws an element of any kind, in a view that the body can scroll to. */
export const Element = memo(function Element(props: ElementProps) {
  const {element, isPageVariant} = props
  const {id, type} = element
  const {step, namePrefix} = usePlace()
  const Renderer = RENDERERS[type]

  // Logged from an effect, so rerenders with the same kind and id do not repeat it. As a hook it
  // has to stay above the early returns.
  useEffect(() => {
    if (!Renderer)
      logger.error({msgData: {id, type}, tags: FORMS_TAGS}, `${LogTags.KeForms} Element type not found`)
  }, [Renderer, id, type])

  if (!Renderer) return null
  // A modal therefore gets neither an entry in the step's refs nor a test id here.
  if (type === 'Modal') return <Renderer {...props} />

  // With the prefix 'a.' the id 'city' is stored as 'a.city'; an element without an id is stored
  // under the prefix alone. React passes null when it detaches the ref, and that leaves the entry
  // as it is.
  function register(view: View | null) {
    if (view) step.refs.set(namePrefix + (id ?? ''), view)
  }

  // Used for the address map alone; a page and a sheet have different paddings, hence two styles.
  const mapStyle = isPageVariant ? styles.wholePage : styles.wholeSheet
  // `collapsable={false}` keeps the native view on Android, where React Native may otherwise
  // flatten a view that only does layout and leave nothing to scroll to.
  return (
    <View
      ref={register}
      testID={id ? `keform_element_${id}` : undefined}
      collapsable={false}
      style={type === 'AddressMap' && mapStyle}
    >
      <Renderer {...props} />
    </View>
  )
})

/**
 * Computed once at load, from the paddings of the page and of the modal.
 */
const styles = StyleSheet.create({wholePage: fullBleed(PAGE_PADDINGS), wholeSheet: fullBleed(MODAL_PADDINGS)})
