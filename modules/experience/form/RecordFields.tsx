import {StyleSheet, View} from 'react-native'
import {InfoLabel} from '~/modules/settings'
import {INDENTS} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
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
}

/** The body of both editors: the moderator's notice and the three fields. */
export function RecordFields({record, form, isSaving, fetchesPreview}: Props) {
  return (
    <View style={styles.body}>
      {!!record.notice && (
        <InfoLabel
          text={record.notice}
          textColor={COLORS.error500}
          backgroundColor={COLORS.error100}
          styles={styles.notice}
        />
      )}
      <InputFormElement field={form.inputValue} input={record.elements.input} />
      <Spacer height={GAP} />
      <YearsFormElement field={form.yearsValue} years={record.elements.years} />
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
