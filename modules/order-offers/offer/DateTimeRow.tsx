/*
 * Draws the date and the time of a form block side by side and edits them in bottom sheets. Each
 * field reads its value from the form; a choice in its picker is written back with form.change and
 * closes the sheet. PickedField holds what the two share: an input that cannot be typed in but
 * opens the sheet, and the sheet around the picker.
 */
import {localDayOf, type PlainDay} from '@vandro/utils'
import type {PropsWithChildren, ReactNode} from 'react'
import {View} from 'react-native'
import {TitledSheetBody} from '~/shared/route-sheet'
import {
  Button,
  createStyleSheet,
  DayCalendar,
  Input,
  MicroBottomSheetAsModal,
  type ModalSheet,
  TimePicker,
  useModalSheet,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24Calendar, Icon24Clock} from '~/shared/ui/uikit/icons'
import {growWithText} from '~/shared/ui/uikit/utils/growWithText'
import {dayOf, FORM_FIELD_KEYS, getDateFieldValue, getPlainFieldValue} from './formValues'
import type {OfferDetail} from './offerRecords'
import type {OfferForm} from './useOfferForm'

const LAST_HOUR = 23

/** In which a field shows a whole date, beside its icon. */
const LEAST_WIDTH = 140

/** The start of the work, where a block asks for it. Each field opens its picker. */
export function DateTimeRow({details, form}: {details: readonly OfferDetail[]; form: OfferForm}) {
  const styles = useStyleSheet(styleSheet)
  // Of several details with the same key only the first gets a field. The form leaves both keys
  // out of its text fields, so these details are drawn here alone.
  const date = details.find(({key}) => key === FORM_FIELD_KEYS.START_DATE)
  const time = details.find(({key}) => key === FORM_FIELD_KEYS.START_TIME)
  // An empty row would still take up a gap in the block around it.
  if (!date && !time) return null
  return (
    <View style={styles.row}>
      {!!date && <DateField detail={date} form={form} />}
      {!!time && <TimeField detail={time} form={form} />}
    </View>
  )
}

interface FieldProps {
  detail: OfferDetail
  form: OfferForm
}

function DateField({detail, form}: FieldProps) {
  const sheet = useModalSheet()
  const value = form.values.get(detail.key)
  // Without a day in the form the calendar starts at today by the local clock. The button then
  // picks that day, so opening an empty field and pressing it writes today into the form.
  const day = dayOf(value) ?? localDayOf(new Date())

  // Serves a tap on a day as well as the button, so either one closes the sheet.
  function select(picked: PlainDay) {
    form.change(detail.key, picked)
    sheet.close()
  }

  return (
    <PickedField
      {...{detail, form, sheet}}
      defaultLabel="Дата"
      text={getDateFieldValue(value)}
      icon={<Icon24Calendar />}
      title="Когда приступите?"
      onDone={() => select(day)}
    >
      <DayCalendar day={day} onChange={select} />
    </PickedField>
  )
}

function TimeField({detail, form}: FieldProps) {
  const sheet = useModalSheet()
  const slot = getPlainFieldValue(form.values.get(detail.key))

  // The picker gives a list of slots, of which the first that differs from the current one is
  // taken: with '10:00' chosen, ['10:00', '12:00'] picks '12:00'. The button passes the current
  // slot, which writes the same value again and closes the sheet.
  function select(picked: string | undefined) {
    // The chosen slot was tapped again.
    if (picked === undefined) return
    form.change(detail.key, picked)
    sheet.close()
  }

  return (
    <PickedField
      {...{detail, form, sheet}}
      defaultLabel="Время"
      text={slot}
      icon={<Icon24Clock />}
      title="Укажите примерное время"
      onDone={() => select(slot)}
    >
      <TimePicker
        maxTime={LAST_HOUR}
        selectedSlots={[slot]}
        onChange={slots => select(slots.find(other => other !== slot))}
      />
    </PickedField>
  )
}

interface PickedFieldProps extends FieldProps, PropsWithChildren {
  defaultLabel: string
  text: string
  icon: ReactNode
  /**
   * Made by the field that owns the picker, so that its handler can close what the input has
   * opened.
   */
  sheet: ModalSheet
  title: string
  /**
   * Has to close the sheet as well, since the button does nothing else.
   */
  onDone(): void
}

function PickedField({
  detail,
  form,
  defaultLabel,
  text,
  icon,
  sheet,
  title,
  onDone,
  children,
}: PickedFieldProps) {
  const styles = useStyleSheet(styleSheet)
  const label = detail.label || defaultLabel

  // An error only marks the field as invalid. The comment beneath it stays, unlike in the text
  // fields of the form, where the error takes its place.
  return (
    <>
      <Input
        fake
        style={styles.field}
        label={label}
        placeholder={label}
        value={text}
        description={detail.comment}
        invalid={form.errors.has(detail.key)}
        showErrorIcon={false}
        trailing={icon}
        onPress={sheet.open}
      />
      <MicroBottomSheetAsModal {...sheet.props} type="contentHeight" testID="offer_picker">
        <TitledSheetBody
          title={title}
          buttons={
            <Button variant="primaryDark" onPress={onDone}>
              Готово
            </Button>
          }
        >
          {children}
        </TitledSheetBody>
      </MicroBottomSheetAsModal>
    </>
  )
}

/**
 * A row too narrow for two least widths and the gap between them wraps, and flex then lets each
 * field fill its own line.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[3]},
  field: {flex: 1, minWidth: growWithText(LEAST_WIDTH)},
}))
