import {useDebouncedCallback, useIsMounted, usePersistCallback} from '@vandro/hooks'
import {useContext, useEffect, useRef, useState} from 'react'
import {StyleSheet, type TextInput, View} from 'react-native'
import {useUnfinished} from '~/entities/unfinished'
import {textField} from '~/platform/textField'
import {Input, Shake} from '~/shared/ui/uikit'
import {type ElementProps, useKeForm, useScrollToView} from '../../body/formContext'
import {InModalContext, useSyncedText} from '../../state/sharedValues'
import {useIsHidden, usePlace} from '../../state/stepContext'
import {getValueText} from '../../values/nodes'
import {groupFrame, isLaterInGroup, isNeedRenderErrorDescription} from './fieldLook'

const KEYBOARD_DELAY_MS = 100
const SPACE_ABOVE_FOCUSED = 100

export function TextArea({element}: ElementProps<'Textarea'>) {
  const {isSubmitting, onRowFocusChange} = useKeForm()
  const {text, setText, error} = useSyncedText(element)
  const isInModal = useContext(InModalContext)
  const {scope} = usePlace()
  const box = useRef<View>(null)
  const field = useRef<TextInput>(null)
  const [needShake, setNeedShake] = useState(false)

  useEffect(() => setNeedShake(!!element.error && !isSubmitting), [element.error, isSubmitting])

  const scrollToView = useScrollToView()
  // Where the place can't be measured, a new focus is to bring the field into view.
  const bringIntoView = usePersistCallback(() =>
    scrollToView(box.current, SPACE_ABOVE_FOCUSED, () => textField.focus(field.current)),
  )
  const onFocus = useDebouncedCallback(bringIntoView, KEYBOARD_DELAY_MS, [])

  if (useIsHidden(element)) return null
  return (
    <View ref={box} collapsable={false} style={!isLaterInGroup(element.groupParams) && styles.spaced}>
      {!isInModal && !scope && <UnfinishedText element={element} text={text} setText={setText} />}
      <Shake needShake={needShake} withVibro={false} onShakeComplete={() => setNeedShake(false)}>
        <Input
          ref={field}
          testID="KeFormTextArea"
          multiline
          numberOfLines={element.rows ?? undefined}
          textAlignVertical="top"
          placeholder={element.placeholder ?? undefined}
          label={element.label ?? undefined}
          value={text}
          containerStyle={groupFrame(element.groupParams)}
          disabled={isSubmitting}
          invalid={!!error}
          description={isNeedRenderErrorDescription(element.groupParams) && error}
          showErrorIcon={false}
          onFocus={() => {
            onRowFocusChange(box.current)
            onFocus()
          }}
          onBlur={() => onRowFocusChange(null)}
          onChangeText={setText}
        />
      </Shake>
    </View>
  )
}

interface TextProps extends ElementProps<'Textarea'> {
  text: string
  setText(text: string): void
}

/**
 * Drawn only where the text is seen: what is brought back would otherwise be sent unseen. Nor in a repeated group, whose
 * copies have other names after each start of the app.
 */
function UnfinishedText({element, text, setText}: TextProps) {
  const {stepKey, isMounted: isFormThere} = useKeForm()
  // Above the next hook, so that it tells of the end first.
  const isDrawn = useIsMounted()

  useUnfinished<string>(`form ${stepKey} ${element.id}`, {
    read() {
      // The step was sent, or a choice has hidden the text.
      const isOver = isFormThere() && !isDrawn()
      return isOver || text === getValueText(element.value) ? undefined : text
    },
    restore: setText,
  })
  return null
}

const styles = StyleSheet.create({spaced: {marginTop: 16}})
