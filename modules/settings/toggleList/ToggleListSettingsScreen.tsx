/*
 * Shows the switches of one setting and saves them with a single request. Moves change only local
 * state; the list from the route stays untouched as the baseline that tells what has changed, and
 * the save button exists only while something has. The push switch also depends on the phone's
 * permission, so it passes through usePushPermission. A confirmed save hands the switches to
 * onSaved and then closes the screen, while a failed one keeps them for another try.
 */
import {useOnFirstRender, useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {useGoBackIfCurrent, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  GeneralSettingsAnalytics,
  profileIdAtom,
  SETTING_SAVING_ERROR_TEXT,
  SettingsProfileService,
  showSavingError,
} from '~/entities/ke-profile-entity'
import {checkNotificationPermissions, NotificationController, withPushSender} from '~/entities/pushes'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator, GlobalStyles, NativeButton, R, Snackbar, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {InfoLabel} from '~/shared/ui/uikit-rke/layout/InfoLabel'
import {SETTING_SAVING_ERROR_RETRY_TEXT} from '../constants'
import {type SettingItem, type SettingToggle, toggleChangeText} from '../list/settingsRecords'
import {RowList} from '../rows/RowList'
import {SwitchItem} from '../rows/SwitchItem'
import {usePushPermission} from './usePushPermission'

const PUSH_CODE = 'push'

// The logs file this screen under the board.
const tags = [DomainEnum.KE_BOARD, DomainEnum.KE_BOARD_FILTERS]

const getIsPush = ({code}: SettingToggle) => code === PUSH_CODE

/**
 * Comes in through props, so the screen can be rendered with other implementations; the wrapper
 * below passes the real ones.
 */
interface Services {
  notificationController: {openSystemNotificationSettings(): void}
  checkNotificationPermissions(): Promise<boolean>
  pushDeviceUpdate(profileId: string): void
}

export function ToggleListSettingsScreenWrap() {
  return (
    <ToggleListSettingsScreen
      notificationController={NotificationController}
      checkNotificationPermissions={checkNotificationPermissions}
      pushDeviceUpdate={profileId => void withPushSender(sender => sender.pushDeviceUpdate(profileId))}
    />
  )
}

/** Switches that are saved together, such as the channels of one kind of notification. */
export function ToggleListSettingsScreen(services: Services) {
  // The route may have been opened without params, and then item is undefined as well.
  const {item, ...params} = useRkeRoute<'toggleListSettingsScreen'>().params ?? {}
  const profileId = useAtomValue(profileIdAtom)
  useOnFirstRender(() => {
    if (item) GeneralSettingsAnalytics.SettingsScreenOpen({settings_section: item.code})
    else logger.error({tags}, 'Empty screen with toggle list settings')
  })
  // Stands after the hooks, which have to run on every render. The switches are a component of
  // their own, so their state starts only once both values are there.
  if (!item || !profileId) return null
  return <ToggleList {...services} {...params} item={item} profileId={profileId} />
}

interface Props extends Services {
  item: SettingItem
  saveMethodName?: string
  onSaved?(toggleList: SettingToggle[]): void
  profileId: string
}

function ToggleList({item, saveMethodName, onSaved, profileId, ...services}: Props) {
  const navigation = useRkeNavigation()
  const goBack = useGoBackIfCurrent()
  // Read from the item on the first render only. A later item would change the baseline but not
  // the switches.
  const [toggles, setToggles] = useState(item.toggleList ?? [])
  const [hasSaveFailed, setHasSaveFailed] = useState(false)

  const setToggle = (code: string, checked: boolean) =>
    setToggles(current => current.map(toggle => (toggle.code === code ? {...toggle, checked} : toggle)))
  // Called for moves of the push switch and by the permission hook, independently of whether the
  // switches get saved.
  const reportDevice = () => services.pushDeviceUpdate(profileId)

  const push = usePushPermission({
    hasPush: toggles.some(getIsPush),
    checkPermission: services.checkNotificationPermissions,
    // Wrapped so that the method is called on its controller and keeps its this.
    openPhoneSettings: () => services.notificationController.openSystemNotificationSettings(),
    onChecked: reportDevice,
    // Finishes a move that onToggleMoved left to the permission request.
    onAllowedOnRequest: () => setToggle(PUSH_CODE, true),
  })

  // Reads isSaving, which is declared further down. That works because it runs on a press, when
  // the render has finished.
  function onToggleMoved(toggle: SettingToggle, checked: boolean) {
    // The screen closes with the answer, and a change made now would go with it.
    if (isSaving) return
    if (getIsPush(toggle)) {
      // The move isn't recorded here: without the permission the switch would be drawn as off
      // anyway. Switching push off needs no permission and goes on below.
      if (checked && !push.isAllowed) return push.request()
      reportDevice()
    }
    setToggle(toggle.code, checked)
  }

  // A switch without a value, or one missing from the baseline, counts as off. Undefined and false
  // are therefore no difference.
  const wasOn = (code: string) => !!item.toggleList?.find(toggle => toggle.code === code)?.checked
  // Moving a switch back to where it began takes it out of this list, and with the last one the
  // save button goes, too.
  const changed = toggles.filter(({code, checked}) => !!checked !== wasOn(code))
  // Goes by the stored values, not by what is drawn: push that is on but lacks the permission
  // still counts as chosen.
  const isBlocked = !!item.required && !toggles.some(({checked}) => checked)

  const [onSubmit, isSaving] = useWriteOnce(async () => {
    // Takes away the error bar of the previous try as soon as a new one begins.
    setHasSaveFailed(false)
    // The error bar's action can be pressed while the button is disabled.
    if (isBlocked) return
    // All switches are sent, not just the changed ones: with push on and a second switch off, the
    // request has both, as true and false, under the item's code. Only the analytics are limited
    // to the changes.
    const states = Object.fromEntries(toggles.map(({code, checked}) => [code, !!checked]))
    const data = {[item.code]: {toggles: states}}
    GeneralSettingsAnalytics.SettingsToggleChange({
      settings_code: [item.code],
      settings_value: changed.map(({code, checked}) => toggleChangeText(wasOn(code), checked)),
    })
    // Taken before the request, so that the catch can tell whether the account has changed in the
    // meantime.
    const account = watchAccount()
    try {
      // Thrown inside the try, so a missing method is shown and logged like a failed request.
      if (!saveMethodName) throw new Error('The list names no method to save it with')
      await savesOf('settings').add(() => SettingsProfileService.saveSettings(data, saveMethodName))
      // Waits for the save, so the opener never gets switches that the request failed to store. It
      // runs before the screen closes.
      onSaved?.(toggles)
      goBack()
    } catch (error) {
      // The failure belongs to an account that is no longer current, so its user gets no message
      // and nothing is logged.
      if (!account.isCurrent()) return
      // The error bar is part of this screen. Once the user has moved on, it would go unseen, so
      // the failure is reported outside the screen.
      if (navigation.isFocused()) setHasSaveFailed(true)
      else showSavingError()
      logger.error({error, msgData: data, tags}, `${LogTags.Settings} Failed to save toggle list settings`)
    }
  })

  return (
    <View style={GlobalStyles.flex1}>
      {push.isChecking && <CustomActivityIndicator />}
      <RowList>
        {!!item.description && (
          <Text preview style={styles.description}>
            {item.description}
          </Text>
        )}
        {toggles.map(toggle => (
          <SwitchItem
            key={toggle.code}
            title={toggle.title}
            checked={!!toggle.checked && (!getIsPush(toggle) || push.isAllowed)}
            onValueChanged={checked => onToggleMoved(toggle, checked)}
          />
        ))}
        {isBlocked && (
          <InfoLabel
            text={item.requiredText || 'Выберите хотя бы один тип уведомлений '}
            icon={R.images.icInfoRed}
            backgroundColor={COLORS.error100}
            textColor={COLORS.error500}
            styles={styles.warning}
          />
        )}
      </RowList>
      {changed.length > 0 && (
        <BottomFrame style={styles.bottom}>
          <NativeButton
            testID="toggle_list_submit_button"
            text="Сохранить"
            labelStyle={GlobalStyles.boldButtonText}
            disabled={isBlocked}
            isLoading={isSaving}
            onPress={() => onSubmit()}
          />
        </BottomFrame>
      )}
      {hasSaveFailed && (
        <BottomFrame style={styles.snackbar}>
          <Snackbar
            title={SETTING_SAVING_ERROR_TEXT}
            actionTitle={SETTING_SAVING_ERROR_RETRY_TEXT}
            onActionPress={onSubmit}
          />
        </BottomFrame>
      )}
    </View>
  )
}

// The list has an inset of its own, which brings the description and the warning to 16 from the sides.
const styles = StyleSheet.create({
  description: {paddingHorizontal: 10, paddingVertical: 12},
  warning: {marginHorizontal: 10, marginTop: 8},
  bottom: {paddingHorizontal: 16, paddingBottom: 16},
  snackbar: {position: 'absolute', left: 16, right: 16, bottom: 0, paddingBottom: 16},
})
