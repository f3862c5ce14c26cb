/*
 * Shows a repeatable group of form elements: the copies the server sent, followed by those the
 * user adds from a template. `createCopy` pairs a record with its own fields and scope, and `Copy`
 * hands these down through `PlaceContext`, so equal element ids in two copies don't share a value.
 * `useListField` gathers the separate fields into one list for the group. The copies are kept in
 * state beside the server array they came from, and a new array replaces them.
 */
import uniqueId from 'lodash/uniqueId'
import {memo, useMemo, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Button, IconButton, TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24Plus, Icon24Trash} from '~/shared/ui/uikit/icons'
import {ChildElement, ElementList, type ElementProps} from '../../body/formContext'
import {COPY_GROUP_TITLE_LOCATOR} from '../../locators'
import type {ElementOf} from '../../protocol/elementRecords'
import {createFields} from '../../state/createFields'
import type {StepState} from '../../state/createStepState'
import {PlaceContext, usePlace} from '../../state/stepContext'
import {useListField} from '../../state/useField'
import {
  addIndexToValueIds,
  flattenElements,
  getElementNamePrefix,
  getHighestValueIndex,
  getValuesFormElement,
} from '../../values/elementTree'

/** All copies bear the same element ids, so each has fields and a scope of its own. */
function createCopy(record: ElementOf<'Copied'>, step: StepState) {
  const modals = flattenElements(record.elements).filter(({type}) => type === 'Modal')
  const fields = createFields(step.notify, getValuesFormElement(record))
  // The scope is new at each call, and is also the React key of the block, so the copies that stay
  // keep their components when an earlier one is removed.
  return {record, place: {step, fields, scope: `${uniqueId('copy')}.`, modalIds: modals.map(({id}) => id)}}
}

export function CopyGroup({element}: ElementProps<'CopyGroup'>) {
  const {step} = usePlace()
  const {id, elements: arrived, titles, button, copy: template} = element
  const copiesOfServer = () => ({arrived, copies: (arrived ?? []).map(record => createCopy(record, step))})
  const [list, setList] = useState(copiesOfServer)
  // Setting state while rendering makes React start over at once with the new list. Arrays are
  // compared by reference, so a new one drops added copies and rebuilds the fields from the
  // records, even if its content is equal.
  if (list.arrived !== arrived) setList(copiesOfServer())
  const {copies} = list
  // It only grows, so the number of a removed copy isn't given to the next one.
  const lastNumber = useRef(0)

  useListField(element, () => copies.map(({place}) => place.fields.read()))

  function addCopy() {
    if (!template) return
    // The server's copies may end in .2 and .3, when the first one was deleted.
    lastNumber.current = Math.max(lastNumber.current, arrived?.length ?? 0, getHighestValueIndex(arrived)) + 1
    // With two server copies whose highest number is 3, the first added copy gets max(0, 2, 3) + 1
    // = 4 and the next gets 5, also when 4 was removed in between.
    setList({
      arrived,
      copies: [...copies, createCopy(addIndexToValueIds(template, lastNumber.current), step)],
    })
  }

  return (
    <>
      {copies.map((copy, index) => {
        // Titles belong to positions, not to copies: when the first copy is removed, the second
        // moves under the first title. Their count is also the limit, as the add button shows only
        // while there are more titles than copies.
        const title = titles?.[index]
        const remove = () => setList({arrived, copies: copies.filter(other => other !== copy)})
        return (
          <View key={copy.place.scope} style={styles.block}>
            {!!(title || copy.record.isRemovable) && (
              <View style={styles.heading}>
                {!!title && (
                  <Typography testID={COPY_GROUP_TITLE_LOCATOR} font="HeadingS" color="g500">
                    {title}
                  </Typography>
                )}
                {copy.record.isRemovable && (
                  <View style={styles.remove}>
                    <IconButton
                      testID="CopyGroup/removeCopyButton"
                      aria-label="Удалить"
                      size="s"
                      Icon={Icon24Trash}
                      onPress={remove}
                    />
                  </View>
                )}
              </View>
            )}
            <Copy copy={copy} namePrefix={getElementNamePrefix(id ?? '', index)} />
          </View>
        )
      })}
      {(titles?.length ?? 0) > copies.length && (
        <Button
          testID="CopyGroup/addCopyButton"
          accessibilityLabel={button ?? undefined}
          variant="secondary"
          size="s"
          leftIcon={<Icon24Plus color={TOKENS.colors.g500} />}
          style={styles.add}
          onPress={addCopy}
        >
          {button}
        </Button>
      )}
    </>
  )
}

const Copy = memo(function Copy({
  copy,
  namePrefix,
}: {
  copy: ReturnType<typeof createCopy>
  namePrefix: string
}) {
  // Removing an earlier copy changes the prefix, while the fields stay the same object and keep
  // what was entered. The memo spares the readers of the context a render when neither has
  // changed.
  const place = useMemo(() => ({...copy.place, namePrefix}), [copy, namePrefix])
  return (
    <PlaceContext value={place}>
      <ChildElement element={copy.record} />
    </PlaceContext>
  )
})

export function Copied({element}: ElementProps) {
  return <ElementList elements={element.elements} />
}

const styles = StyleSheet.create({
  block: {marginBottom: 24},
  heading: {minHeight: 32, marginTop: 48, flexDirection: 'row', alignItems: 'center'},
  remove: {marginLeft: 'auto'},
  add: {marginTop: 48},
})
