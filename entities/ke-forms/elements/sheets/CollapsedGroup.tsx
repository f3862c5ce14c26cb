/*
 * Shows a group as one checkbox row that opens a sheet with the real elements. The row reads its
 * summary and its tick from the form fields. Those fields must outlive the closed sheet, so this
 * component holds them itself while the sheet is away and lets go when it opens.
 */
import {useLayoutEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Button, Checkbox, useModalSheet} from '~/shared/ui/uikit'
import {ElementList, type ElementProps} from '../../body/formContext'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {usePlace, useStepValue} from '../../state/stepContext'
import {flattenElements} from '../../values/elementTree'
import {isTicked} from '../../values/nodes'
import {ElementModal, SheetTitle} from './ElementModal'

const checkItemsOf = (element?: KEFormBaseElement) =>
  element?.type === 'CheckboxGroup' ? (element.elements ?? []) : []

/** A row that sums up what is ticked in its sheet. */
export function CollapsedGroup({element}: ElementProps) {
  const {fields} = usePlace()
  const children = element.elements ?? []

  // The children exist only in the open sheet. In between the group holds the fields that were drawn at its closing.
  const [kept, setKept] = useState(() => children.flatMap(checkItemsOf))
  // Nested elements are looked through too, and those whose field is not held are left out. The
  // entries carry no value, unlike the first ones, which pass the element's own value to `hold`.
  const sheet = useModalSheet(() =>
    setKept(flattenElements(children).flatMap(({id, type}) => (id && fields.isHeld(id) ? {id, type} : []))),
  )
  // The cleanup releases the holds when the sheet opens, when the kept list changes and when the
  // row goes away.
  useLayoutEffect(() => {
    if (sheet.isVisible) return
    const releases = kept.map(({id, value}) => fields.hold(id ?? '', value))
    return () => {
      for (const release of releases) release()
    }
  }, [fields, kept, sheet.isVisible])

  // The summary covers the first child alone; if that is no checkbox group, the row stays unticked
  // and its summary empty.
  const items = checkItemsOf(children[0])
  // The field wins over the value that came with the element. An item without a label is left out
  // of the summary but still ticks the row.
  const chosen = () => items.filter(({id, value}) => isTicked(fields.getNode(id ?? '') ?? value))
  const summary = useStepValue(() =>
    chosen()
      .flatMap(({label}) => label || [])
      .join(', '),
  )
  const isChecked = useStepValue(() => chosen().length > 0)

  // Pressing the checkbox opens the sheet and ticks nothing by itself.
  return (
    <View style={styles.row}>
      <Checkbox
        variant="primary"
        labelPosition="start"
        fullWidth
        label={element.label}
        subtitle={summary}
        checked={isChecked}
        onChange={sheet.open}
      />
      <ElementModal
        {...sheet.props}
        topBarContent={<SheetTitle>{element.label}</SheetTitle>}
        bottomBarContent={
          <Button variant="primaryDark" onPress={sheet.close}>
            Готово
          </Button>
        }
      >
        <View style={styles.content}>
          <ElementList elements={children} />
        </View>
      </ElementModal>
    </View>
  )
}

const styles = StyleSheet.create({row: {marginTop: 24}, content: {paddingHorizontal: 24}})
