/*
 * Keeps a group of elements mounted out of sight and moves them into a sheet while the step names
 * an opener for it. Opening takes a snapshot of the values, and closing hands that snapshot to the
 * restore. A valid submit empties it first, so the same closing path then keeps what was entered.
 */
import {useResetValueOnDefaultChange, useUpdateEffect} from '@vandro/hooks'
import {useRef, useState} from 'react'
import {View} from 'react-native'
import {
  Button,
  ButtonsGroup,
  createStyleSheet,
  type MicroBottomSheetRef,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {ElementList, type ElementProps} from '../../body/formContext'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {InModalContext, OpenerScopeContext} from '../../state/sharedValues'
import {usePlace, useStepValue} from '../../state/stepContext'
import {getValuesFormElement} from '../../values/elementTree'
import type {MaybeNode} from '../../values/nodes'
import {ElementModal} from './ElementModal'
import {restoreModalElements, syncModalElementsWithFormValues, validateModalElements} from './modalGroup'

/**
 * One shared array, so that an element without children gives the same default at each render
 * instead of a new one.
 */
const NONE: KEFormBaseElement[] = []

/** Elements that are filled in a sheet, which an input opens. Any way out but "Готово" puts their values back. */
export function Modal({element}: ElementProps) {
  const styles = useStyleSheet(styleSheet)
  const {step, fields, scope} = usePlace()
  // The scope is part of the key, so the same id in two scopes opens two separate sheets.
  const key = scope + element.id
  const openerScope = useStepValue(() => step.getModalOpener(key))
  // Compared with undefined, as an empty scope is an opener too.
  const isVisible = openerScope !== undefined
  const sheet = useRef<MicroBottomSheetRef>(null)

  const [elements, setElements] = useState(element.elements ?? NONE)
  useResetValueOnDefaultChange(setElements, element.elements ?? NONE)
  const withEnteredValues = () => syncModalElementsWithFormValues(elements, fields.getNode)

  /** The values at the opening; emptied by a successful "Готово". */
  const snapshot = useRef<Record<string, MaybeNode>>({})
  // Runs when the visibility changes, not at the first mount. At closing it returns early and
  // leaves the snapshot to `onClosed`.
  useUpdateEffect(() => {
    if (!isVisible) return
    const atOpening = withEnteredValues()
    snapshot.current = getValuesFormElement({type: element.type, elements: atOpening})
    setElements(atOpening)
  }, [isVisible])

  // Checks the values as they are in the fields now. If one fails, the checked elements are shown,
  // the sheet stays open and the snapshot is kept, so leaving still undoes the edits.
  function handleSubmit() {
    const {checked, isValid} = validateModalElements(withEnteredValues(), step.isHidden)
    setElements(checked)
    if (!isValid) return
    // Must come before the closing, since `onClosed` restores whatever the snapshot still holds.
    snapshot.current = {}
    step.triggerModalSubmit()
    sheet.current?.close()
  }

  // Both buttons end here. If a field held "5" at the opening and "7" was typed, "Назад" puts "5"
  // back. Closing the modal in the step then clears the opener, and the group returns to its
  // unseen place.
  function onClosed() {
    setElements(restoreModalElements(elements, snapshot.current, fields.set))
    step.closeModal(key)
  }

  const group = (
    <InModalContext value>
      <ElementList elements={elements} withMargin={false} />
    </InModalContext>
  )
  // Unseen, the elements keep their fields and are sent with the step.
  if (!isVisible) return <View style={styles.unseen}>{group}</View>

  return (
    <ElementModal ref={sheet} isVisible type="contentHeight" onClosed={onClosed}>
      <View style={styles.content}>
        <OpenerScopeContext value={openerScope}>{group}</OpenerScopeContext>
        <ButtonsGroup style={styles.buttons}>
          <Button variant="secondary" onPress={() => sheet.current?.close()}>
            Назад
          </Button>
          <Button variant="primaryDark" onPress={handleSubmit}>
            Готово
          </Button>
        </ButtonsGroup>
      </View>
    </ElementModal>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  unseen: {display: 'none'},
  content: {paddingHorizontal: spaces[6], paddingBottom: spaces[6]},
  buttons: {marginTop: spaces[4]},
}))
