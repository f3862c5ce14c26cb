import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {createAttempts, watchAccount} from '@vandro/ke-common/account/accountState'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import {chooseErrorLogLevel, DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {useCallback, useRef, useState} from 'react'
import {
  FROM_PREFIX,
  GeneralSettingsAnalytics,
  SettingItemType,
  SettingsProfileService,
  showSavingError,
  TO_PREFIX,
} from '~/entities/ke-profile-entity'
import {getIsAllDayToggleEnabled} from '../rows/TimeRangePicker'
import {
  type SettingItem,
  type SettingsGroup,
  type SettingToggle,
  type TimeRange,
  toggleChangeText,
} from './settingsRecords'

const TIME_RANGE_CODE = 'time'

const tags = [DomainEnum.KE_SETTINGS]

/** A settings list: loaded at every focus, and saved at every change. */
export function useSettingsGroup(loadMethodName: string) {
  const dispatch = useAppDispatch()
  const [loads] = useState(createAttempts)
  const [isWaiting, setIsWaiting] = useState(true)
  /** The list as the server is known to have it. */
  const saved = useRef<SettingsGroup>({})
  /** The list with the specialist's changes, saved yet or not. */
  const [shown, setShown] = useState({items: [] as SettingItem[], isAllDay: false, loadNumber: 0})

  const load = usePersistCallback(async (): Promise<void> => {
    const attempt = loads.begin()
    await savesOf('settings').settled()
    if (!attempt.isCurrent()) return
    const isFirst = !saved.current.items
    // A list that is there already is covered only while it waits for its saves.
    if (!isFirst) setIsWaiting(false)

    const besideSaves = savesOf('settings').beginLoad()
    const request = () => SettingsProfileService.loadSettingsGroup<SettingsGroup>(loadMethodName)
    const answer = await (isFirst ? loadPatiently(request) : request()).catch(error => {
      chooseErrorLogLevel({error, loadMethodName, tags}, `${LogTags.Settings} Failed to load settings.`)
      if (isFirst && attempt.isCurrent()) dispatch(showReloadAlert(error, reload))
    })
    if (!attempt.isCurrent()) return
    if (!besideSaves.isCurrent()) return load()
    setIsWaiting(false)

    // Without an answer, a change that has failed is still taken back.
    if (answer) saved.current = answer
    const {items = []} = saved.current
    const time = items.find(({code}) => code === TIME_RANGE_CODE)
    const isAllDay = getIsAllDayToggleEnabled(time?.from, time?.to)
    setShown(({loadNumber}) => ({items, isAllDay, loadNumber: loadNumber + 1}))

    // The answer may be older than a slow save.
    if (!besideSaves.overdue) return
    await besideSaves.overdue
    if (attempt.isCurrent()) await load()
  })

  const reload = useCallback(() => {
    setIsWaiting(true)
    void load()
  }, [load])
  useFocusEffect(reload)

  async function save(item: SettingItem, value: boolean | TimeRange) {
    const account = watchAccount()
    const isSaved = await saveSetting(item, value, saved.current.saveMethodName)
    if (!account.isCurrent()) return
    if (isSaved) {
      saved.current = {...saved.current, items: withValue(saved.current.items, item.code, value)}
    } else {
      showSavingError()
      await load()
    }
  }

  function onTogglePressed(item: SettingItem, checked: boolean) {
    setShown(current => ({...current, items: withValue(current.items, item.code, checked)}))
    void save(item, checked)
    GeneralSettingsAnalytics.SettingsToggleChange({
      settings_code: [item.code],
      settings_value: [toggleChangeText(item.checked, checked)],
    })
  }

  function onTimeRangeChanged(item: SettingItem, range: TimeRange) {
    setShown(current => ({...current, isAllDay: getIsAllDayToggleEnabled(range.from, range.to)}))
    const before = saved.current.items?.find(({code}) => code === item.code) ?? item
    GeneralSettingsAnalytics.SettingsTimeChange({
      settings_code: [item.code],
      settings_value: [`${rangeText(before)},${rangeText(range)}`],
    })
    void save(item, range)
  }

  /**
   * Their screen saves all its switches. Opened again before the list has loaded, or after a load that has failed, it
   * would take the last change back.
   */
  function onToggleListSaved({code}: SettingItem, toggleList: SettingToggle[]) {
    saved.current = {...saved.current, items: withValue(saved.current.items, code, {toggleList})}
    setShown(current => ({...current, items: withValue(current.items, code, {toggleList})}))
  }

  return {
    ...shown,
    isWaiting,
    getSaveMethodName: () => saved.current.saveMethodName,
    onTogglePressed,
    onTimeRangeChanged,
    onToggleListSaved,
  }
}

/** Tells whether the server has taken the change. */
async function saveSetting(item: SettingItem, value: boolean | TimeRange, saveMethodName?: string) {
  const data = {[item.code]: value}
  if (!saveMethodName && item.type !== SettingItemType.TOGGLE) {
    logger.error({msgData: {item, data}, tags}, `${LogTags.Settings} Don't know, how to save setting change.`)
    return false
  }
  try {
    await savesOf('settings').add(() =>
      saveMethodName
        ? SettingsProfileService.saveSettings(data, saveMethodName)
        : SettingsProfileService.saveSettingsToggleState(item.code, value === true),
    )
    return true
  } catch (error) {
    logger.error({error, msgData: {item, data}, tags}, `${LogTags.Settings} Failed to save settings.`)
    return false
  }
}

function withValue(
  items: SettingItem[] | undefined,
  code: string,
  value: boolean | TimeRange | {toggleList: SettingToggle[]},
) {
  const fields = typeof value === 'boolean' ? {checked: value} : value
  return (items ?? []).map(item => (item.code === code ? {...item, ...fields} : item))
}

const rangeText = ({from, to}: Partial<TimeRange>) => `${FROM_PREFIX}${from} ${TO_PREFIX}${to}`
