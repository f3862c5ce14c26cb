import {usePersistCallback} from '@vandro/hooks'
import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {keyboard} from '~/platform/keyboard'
import {GlobalStyles, INDENTS} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {InfoLabel} from '~/shared/ui/uikit-rke/layout/InfoLabel'
import type {OioEditableRecord} from '../records/OioRecord'
import {Spacer} from './formParts'
import {InputFormElement} from './InputFormElement'
import {PhotoFormElement} from './PhotoFormElement'
import type {RecordForm} from './recordForm'
import {YearsFormElement} from './YearsFormElement'

const GAP = INDENTS.DOUBLE_NEW_SMALL_PADDING

interface Props {
  record: OioEditableRecord
  form: RecordForm
  isSaving: boolean
  fetchesPreview?: boolean
  /** Of the scroll view whose content the fields are. */
  scrollTo(offset: {y: number}): void
}

/** The body of both editors: the moderator's notice and the three fields. */
export function RecordFields({record, form, isSaving, fetchesPreview, scrollTo}: Props) {
  const body = useRef<View>(null)
  const text = useRef<View>(null)
  const years = useRef<View>(null)
  const focused = useRef(text)

  // The button rises with the keyboard and would cover the field that is being typed in.
  const showFocused = usePersistCallback(() => {
    if (body.current)
      focused.current.current?.measureLayout(body.current, (_x, y) =>
        scrollTo({y: y - INDENTS.NEW_PADDING_HALVED}),
      )
  })
  useEffect(() => keyboard.subscribe('didShow', showFocused), [showFocused])

  return (
    <View ref={body} collapsable={false} style={[styles.body, isSaving && GlobalStyles.locked]}>
      {!!record.notice && (
        <InfoLabel
          text={record.notice}
          textColor={COLORS.error500}
          backgroundColor={COLORS.error100}
          styles={styles.notice}
        />
      )}
      <View ref={text} collapsable={false}>
        <InputFormElement
          field={form.inputValue}
          input={record.elements.input}
          onFocus={() => (focused.current = text)}
        />
      </View>
      <Spacer height={GAP} />
      <View ref={years} collapsable={false}>
        <YearsFormElement
          field={form.yearsValue}
          years={record.elements.years}
          onFocus={() => (focused.current = years)}
        />
      </View>
      <Spacer height={GAP} />
      <PhotoFormElement
        field={form.photoValue}
        record={record}
        loading={isSaving}
        fetchesPreview={fetchesPreview}
      />
    </View>
  )
}

const styles = StyleSheet.create({body: {padding: INDENTS.NEW_PADDING}, notice: {marginBottom: GAP}})
