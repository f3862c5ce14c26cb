/*
 * Asks through the caller's `checkPermission` whether pushes are allowed, and hands back the
 * answer, a spinner flag and a `request` that leads to the phone's settings. Focus and the app
 * becoming active both run the same `check`, and neither does when `hasPush` is false. A ref
 * carries the memory of a request from the alert to the next check.
 */
import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {useCallback, useEffect, useRef, useState} from 'react'
import {appState} from '~/platform/appState'
import {showAlert} from '~/shared/ui/uikit'

interface Options {
  hasPush: boolean
  checkPermission(): Promise<boolean>
  openPhoneSettings(): void
  onChecked(): void
  /** The specialist has left for the phone's settings to allow pushes, and has done so. */
  onAllowedOnRequest(): void
}

/** Whether the phone lets pushes through: asked at each focus and at each return to the app. */
export function usePushPermission(options: Options) {
  const {hasPush} = options
  // Stays as it was when a check fails, so before the first answer the switch counts as allowed.
  const [isAllowed, setIsAllowed] = useState(true)
  const [isChecking, setIsChecking] = useState(hasPush)
  const isRequested = useRef(false)

  const check = usePersistCallback(async () => {
    // Taken and cleared before the await, so that of two overlapping checks just one can report
    // the request as fulfilled.
    const wasRequested = isRequested.current
    isRequested.current = false
    setIsChecking(true)
    try {
      const isGranted = await options.checkPermission()
      setIsAllowed(isGranted)
      if (isGranted && wasRequested) options.onAllowedOnRequest()
      options.onChecked()
    } catch (error) {
      logger.error(
        {error, tags: [DomainEnum.KE_SETTINGS]},
        `${LogTags.Settings} Failed to check the notification permission`,
      )
    }
    setIsChecking(false)
  })

  useFocusEffect(
    useCallback(() => {
      if (hasPush) void check()
    }, [hasPush, check]),
  )
  useEffect(() => {
    if (!hasPush) return
    return appState.subscribe(state => {
      if (state === 'active') void check()
    })
  }, [hasPush, check])

  const request = () =>
    showAlert({
      title: 'Уведомления выключены',
      message: 'Включите пуш-уведомления в настройках телефона',
      positiveButtonText: 'Настройки',
      onPressPositiveButton() {
        // Set before leaving, so that the check on the way back finds it.
        isRequested.current = true
        options.openPhoneSettings()
      },
    })

  return {isAllowed, isChecking, request}
}
