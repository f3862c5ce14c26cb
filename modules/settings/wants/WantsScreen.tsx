/*
 * Shows a switch for taking new orders and, while it is off, the day until which they are paused.
 * `useWantsSettings` supplies the current status and day, and the switch, the Android row and the
 * button under the calendar all save through one `save`. On Android a picked day is saved at once;
 * elsewhere it waits in `selectedDate` for the button. Saving a day goes back after success, while
 * flipping the switch stays on the screen.
 */
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useGoBackIfCurrent} from '@vandro/rke-navigation'
import {simpleDate, tomorrow} from '@vandro/utils'
import {IS_ANDROID} from '@vandro/utils-rn'
import {useState} from 'react'
import {ScrollView, View} from 'react-native'
import {loadProfile, ProfileWantsStatuses, showSavingError} from '~/entities/ke-profile-entity'
import {DatePicker} from '~/platform/dateTimePicker'
import {os} from '~/platform/os'
import {createStyleSheet, showAlert, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {
  CustomActivityIndicator,
  GlobalStyles,
  NativeButton,
  NativeTouchable,
  Text,
} from '~/shared/ui/uikit-rke'
import {
  DATE_TIME_PICKER_LOCATOR,
  IOS_VERSION_WITH_INLINE_PICKER,
  WANTS_SUBMIT_BUTTON_LOCATOR,
  WANTS_TOGGLE_ITEM,
} from '../constants'
import {RowChevron} from '../rows/ProfileItem'
import {rowStyles} from '../rows/rowStyles'
import {SwitchItem} from '../rows/SwitchItem'
import {formatTillDate, useWantsSettings} from './useWantsSettings'

const TILL_DATE_HINT = 'До какой даты вы не берёте заказы?'

/**
 * Ties the screen to the store: after a successful save the profile is loaded again, and the
 * screen itself knows just the callback.
 */
export function WantsScreenWrap() {
  const dispatch = useAppDispatch()
  return <WantsScreen onWantsUpdate={() => dispatch(loadProfile({withScreen: false}))} />
}

/** Pauses new orders until a chosen day, or takes them again. */
export function WantsScreen({onWantsUpdate}: {onWantsUpdate(): Promise<void>}) {
  const styles = useStyleSheet(styleSheet)
  const goBack = useGoBackIfCurrent()
  const {saveWantsSettingMutation, wantsStatus, tillDate} = useWantsSettings(onWantsUpdate)
  // Holds a day picked in the calendar but not saved yet. While it is undefined, the calendar
  // shows the saved `tillDate`.
  const [selectedDate, setSelectedDate] = useState<Date>()
  // A status that is not known yet also counts as not taking orders here.
  const takesOrders = wantsStatus === ProfileWantsStatuses.TAKES_ORDERS

  /** Without a day, the pause ends. */
  const [save, isSaving] = useRetriedSave(async (pauseTill: Date | undefined, onSaved?: () => void) => {
    // The day alone decides both fields: no day means `active: true`, while 5 March 2026 means
    // `active: false` with "2026-03-05". An answer without `success: true` shows the error and
    // skips `onSaved`, so the screen stays open. A rejected mutation reaches neither branch and
    // goes on to `useRetriedSave`.
    const answer = await saveWantsSettingMutation.mutateAsync({
      active: !pauseTill,
      activationDate: formatTillDate(pauseTill),
    })
    if (answer?.success === true) onSaved?.()
    else showSavingError()
  }, 'wants')

  // Switching off saves a pause until tomorrow straight away, so a day is set before the
  // specialist picks another. The unsaved pick is dropped first, or the calendar would go on
  // showing it instead of the day just saved. With `CANT_CHANGE` nothing is saved and an alert
  // explains why.
  function onWantsValueChanged(isOn: boolean) {
    if (wantsStatus !== ProfileWantsStatuses.CANT_CHANGE) {
      setSelectedDate(undefined)
      return save(isOn ? undefined : tomorrow())
    }
    showAlert({
      title: 'Проблема',
      message:
        'Возможность изменить параметр отсутствует. Для уточнения обращайтесь, пожалуйста, в отдел по работе со специалистами',
    })
  }

  // With no new day picked there is nothing to save, so the button just goes back.
  const onSaveDateChangePressed = () => (selectedDate ? save(selectedDate, goBack) : goBack())

  return (
    <BottomFrame style={GlobalStyles.flex1}>
      {isSaving && <CustomActivityIndicator transparent />}
      <ScrollView contentContainerStyle={rowStyles.list}>
        <SwitchItem {...WANTS_TOGGLE_ITEM} checked={takesOrders} onValueChanged={onWantsValueChanged} />
        {!takesOrders &&
          (IS_ANDROID ? (
            <TillDateRow date={tillDate} onPicked={date => save(date, goBack)} />
          ) : (
            <TillDateCalendar date={selectedDate ?? tillDate} onPicked={setSelectedDate} />
          ))}
      </ScrollView>
      {!takesOrders && !IS_ANDROID && (
        <View style={styles.bottom}>
          <NativeButton
            stretch
            testID={WANTS_SUBMIT_BUTTON_LOCATOR}
            text="Сохранить"
            labelStyle={GlobalStyles.boldButtonText}
            onPress={onSaveDateChangePressed}
          />
        </View>
      )}
    </BottomFrame>
  )
}

interface TillDateProps {
  date: Date
  onPicked(date: Date): void
}

/**
 * The Android form: a row with the current day that opens the date dialog when pressed.
 */
function TillDateRow({date, onPicked}: TillDateProps) {
  const styles = useStyleSheet(styleSheet)
  const [isDialogShown, setIsDialogShown] = useState(false)

  function onTillDateChange(picked?: Date) {
    // The dialog is mounted just while this flag is set, so it is taken down on a pick and on a
    // dismissal alike. A dismissal brings no date and saves nothing.
    setIsDialogShown(false)
    if (picked) onPicked(picked)
  }

  return (
    <>
      {isDialogShown && <DatePicker value={date} minimumDate={tomorrow()} onChange={onTillDateChange} />}
      <NativeTouchable style={rowStyles.container} onPress={() => setIsDialogShown(true)}>
        <View testID={DATE_TIME_PICKER_LOCATOR} style={rowStyles.wholeViewContainer}>
          <Text style={styles.hint}>{TILL_DATE_HINT}</Text>
          <Text style={rowStyles.text}>{simpleDate(date)}</Text>
        </View>
        <RowChevron />
      </NativeTouchable>
    </>
  )
}

/**
 * The form for the other platforms: the picker stays on the screen, and a pick goes to the
 * parent's state, not to a save.
 */
function TillDateCalendar({date, onPicked}: TillDateProps) {
  const styles = useStyleSheet(styleSheet)
  // Compares the major version alone: "17.4" is parsed to 17. The extra side margins apply from
  // the version in the constant upwards.
  const isInline = Number.parseInt(String(os.version), 10) >= IOS_VERSION_WITH_INLINE_PICKER
  return (
    <>
      <Text style={styles.hint}>{TILL_DATE_HINT}</Text>
      <DatePicker
        testID={DATE_TIME_PICKER_LOCATOR}
        value={date}
        minimumDate={tomorrow()}
        style={isInline && styles.inlineCalendar}
        onChange={picked => picked && onPicked(picked)}
      />
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  hint: {color: colors.g450, paddingLeft: 10, paddingBottom: 4},
  inlineCalendar: {marginHorizontal: 10},
  bottom: {padding: 16, backgroundColor: colors.g100, boxShadow: '0px -8px 16px -8px rgba(24, 24, 24, 0.12)'},
}))
