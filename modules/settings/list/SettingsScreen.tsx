import {useOnFirstRender, useWriteOnce} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, openPortal, rkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {located} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import {GeneralSettingsAnalytics, SettingItemType} from '~/entities/ke-profile-entity'
import {leaveAccount} from '~/modules/auth'
import {NavigationBarPlaceholder, showAlert} from '~/shared/ui/uikit'
import {CustomActivityIndicator, GlobalStyles, INDENTS, NativeButton} from '~/shared/ui/uikit-rke'
import {
  LOGOUT_BUTTON_LOCATOR,
  LOGOUT_HEADER,
  PinfSettingItemCodes,
  SETTING_CODE_CONTACTS,
  SETTING_CODE_SUSPEND_AND_DELETE_PROFILE,
  SETTING_CODE_VISIBLE_MARKS,
  SETTING_CODE_WANTS,
} from '../constants'
import {PINF_LIST_MODAL, PinfListModal} from '../questionnaire/PinfListModal'
import {ProfileItem} from '../rows/ProfileItem'
import {RowList} from '../rows/RowList'
import {SwitchItem} from '../rows/SwitchItem'
import {TimeRangePicker} from '../rows/TimeRangePicker'
import type {SettingItem} from './settingsRecords'
import {useSettingsGroup} from './useSettingsGroup'

const MAIN_LIST_CODE = 'main'
/** The switch that holds notifications back until the chosen hours. */
const DELAY_CODE = 'delay'

export function SettingsScreenWrap() {
  const dispatch = useAppDispatch()
  return <SettingsScreen onLogout={() => dispatch(leaveAccount())} />
}

/** One of the lists that the server describes: the main one, or one nested in another. */
export function SettingsScreen({onLogout}: {onLogout(): Promise<void>}) {
  const {code = '', loadMethodName} = useRkeRoute<'SettingsScreen'>().params ?? {}
  const list = useSettingsGroup(loadMethodName || 'getProfileSettingsScreen')
  useOnFirstRender(() => GeneralSettingsAnalytics.SettingsScreenOpen({settings_section: code}))

  const [leave, isLeaving] = useWriteOnce(onLogout)
  const askToLeave = () =>
    showAlert({
      title: 'Выход',
      message: 'Выйти из профиля?',
      cancelButtonText: 'Нет',
      positiveButtonText: LOGOUT_HEADER,
      onPressPositiveButton: leave,
    })

  const isLoading = list.isWaiting || isLeaving
  return (
    <View style={GlobalStyles.flex1}>
      <NavigationBarPlaceholder />
      {isLoading && <CustomActivityIndicator />}
      <RowList>
        {list.items.map(item => (
          <SettingRow key={`${item.type} ${item.code}`} item={item} list={list} />
        ))}
        {code === MAIN_LIST_CODE && !isLoading && (
          <NativeButton
            secondary
            text={LOGOUT_HEADER}
            {...located(LOGOUT_BUTTON_LOCATOR, LOGOUT_HEADER)}
            style={styles.logout}
            onPress={askToLeave}
          />
        )}
      </RowList>
      <PinfListModal pinfGroupCode={SETTING_CODE_VISIBLE_MARKS} />
    </View>
  )
}

function SettingRow({item, list}: {item: SettingItem; list: ReturnType<typeof useSettingsGroup>}) {
  const {code, title, text} = item
  const link = (open: () => void) => <ProfileItem code={code} title={title} text={text} onClick={open} />

  switch (item.type) {
    case SettingItemType.TIME_RANGE:
      return (
        <TimeRangePicker
          key={list.loadNumber}
          title={title}
          from={item.from}
          to={item.to}
          onTimeRangeChanged={(from, to) => list.onTimeRangeChanged(item, {from, to})}
        />
      )
    case SettingItemType.TOGGLE:
      if (code === DELAY_CODE && list.isAllDay) return null
      return (
        <SwitchItem
          title={title}
          text={text}
          checked={!!item.checked}
          enabled={item.enabled ?? true}
          onValueChanged={checked => list.onTogglePressed(item, checked)}
          onContainerPressed={item.enabled ? undefined : () => showDisabledDialog(item)}
        />
      )
    case SettingItemType.GROUP:
      return link(() => rkeNavigation.goTo(NAVIGATION.SettingsScreen, item))
    case SettingItemType.TOGGLE_LIST:
      return link(() =>
        rkeNavigation.goTo(NAVIGATION.ToggleListSettings, {
          item,
          saveMethodName: list.getSaveMethodName(),
          onSaved: toggleList => list.onToggleListSaved(item, toggleList),
        }),
      )
    case SettingItemType.CUSTOM:
      return PinfSettingItemCodes.includes(code) ? link(() => openCustomSetting(item)) : null
    default:
      return null
  }
}

function openCustomSetting({code, title}: SettingItem) {
  switch (code) {
    case SETTING_CODE_WANTS:
      return rkeNavigation.goTo(NAVIGATION.WantsScreen)
    case SETTING_CODE_CONTACTS:
      return rkeNavigation.goTo(NAVIGATION.ProfileInfo, {title})
    case SETTING_CODE_SUSPEND_AND_DELETE_PROFILE:
      return rkeNavigation.goTo(NAVIGATION.ProfileSuspendAndDeleteFlow, {})
    case SETTING_CODE_VISIBLE_MARKS:
      return openPortal(PINF_LIST_MODAL)
  }
}

function showDisabledDialog({disabledDialog: dialog}: SettingItem) {
  if (dialog?.title)
    showAlert({title: dialog.title, message: dialog.msg, positiveButtonText: dialog.positive})
}

const styles = StyleSheet.create({
  logout: {marginTop: INDENTS.LARGE_PADDING, marginHorizontal: INDENTS.SMALL_PADDING},
})
