/*
 * Draws up to two visible inputs side by side and reports one error for both. The error text comes
 * with the elements, while the current field values decide whether it still applies, and that one
 * flag drives the frame, the shake and the text below. With a single input left, it hands over to
 * a plain `Input` that deals with its own error.
 */
import {StyleSheet} from 'react-native'
import {DoubleInput as KitDoubleInput, Typography} from '~/shared/ui/uikit'
import {type ElementProps, useKeForm} from '../../body/formContext'
import {DOUBLEINPUT_ERROR_MESSAGE_LOCATOR} from '../../locators'
import type {ElementOf} from '../../protocol/elementRecords'
import {useStepValue, useVisibleElements} from '../../state/stepContext'
import {getValueText} from '../../values/nodes'
import {ErrorShaker, groupFrame, isNeedRenderErrorDescription} from './fieldLook'
import {Input} from './Input'

const labelled = (input: ElementOf<'Input'>) => ({...input, label: input.placeholder})

/** Two inputs in one frame. Their error goes at a change in either. */
export function DoubleInput({element: {elements, groupParams}}: ElementProps) {
  const {isSubmitting} = useKeForm()
  // Hidden inputs are dropped before the cut to two, so a third one can take the place of a hidden
  // one.
  const inputs = useVisibleElements((elements ?? []).filter(({type}) => type === 'Input')).slice(0, 2)
  const [left, right] = inputs
  const error = left?.error || right?.error
  // The error holds while both fields equal the values that came with the elements. If "10" came
  // back with an error, typing "12" clears it and typing "10" again restores it. A field without a
  // node counts as unchanged.
  const isInvalid = useStepValue(
    ({fields}) =>
      !!error &&
      inputs.every(({id, value}) => getValueText(fields.getNode(id ?? '') ?? value) === getValueText(value)),
  )

  if (!left) return null
  // By its key the one that is left starts afresh when it is another.
  if (!right) return <Input key={left.id} element={labelled(left)} />

  // The halves leave the gap, the frame and the error to the pair; otherwise each would show and
  // shake for its own.
  const half = {
    hasSpaceAbove: false,
    isErrorHandlingEnabled: false,
    style: styles.half,
    inputContainerStyle: styles.frameless,
  }
  return (
    <>
      <ErrorShaker error={error} canShake={isInvalid}>
        <KitDoubleInput
          style={!groupParams?.isGroup && styles.spaced}
          containerStyle={groupFrame(groupParams)}
          disabled={isSubmitting}
          invalid={isInvalid}
          inputLeft={<Input {...half} element={labelled(left)} />}
          inputRight={<Input {...half} element={labelled(right)} />}
        />
      </ErrorShaker>
      {isInvalid && isNeedRenderErrorDescription(groupParams) && (
        <Typography
          testID={DOUBLEINPUT_ERROR_MESSAGE_LOCATOR}
          font="BodyS"
          color="error300"
          style={styles.error}
        >
          {error}
        </Typography>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  spaced: {marginTop: 24},
  half: {flex: 1},
  frameless: {backgroundColor: 'transparent'},
  error: {marginTop: 10, marginLeft: 16},
})
