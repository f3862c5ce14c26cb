import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {rkeNavigation} from '@vandro/rke-navigation'
import {type RefObject, useEffect, useEffectEvent, useRef} from 'react'
import {handleDeepLink} from '~/entities/deep-links'
import type {ParsedNotification} from '~/entities/pushes'
import {
  allInAppPushesShown,
  getPushAnalyticsData,
  getReceivedPushArray,
  NotificationsAnalytics,
  reportUnreadablePush,
} from '~/entities/pushes'
import type {NotificationAnimationRef} from '~/shared/ui/uikit'

const IN_APP_SHOW_TIMEOUT = 5000

/**
 * The banner shows the newest push. Whether it is tapped, swiped away or has had its time, all that wait behind it go
 * with it. That is meant, also for a push that comes while the banner slides out.
 */
export function useInAppNotification(animation: RefObject<NotificationAnimationRef | null>) {
  const dispatch = useAppDispatch()
  const pushes = useAppSelector(getReceivedPushArray)
  const [newest] = pushes
  const isShown = !!newest
  const opened = useRef<ParsedNotification>(undefined)

  const dropAll = () => void dispatch(allInAppPushesShown())
  // A card that could not slide out must go all the same.
  const slideOut = () => void Promise.resolve(animation.current?.runExitAnimation()).then(dropAll, dropAll)

  const show = useEffectEvent(() => {
    if (!newest) return
    void report('PushShow', newest)
    const timer = setTimeout(slideOut, IN_APP_SHOW_TIMEOUT)
    return () => clearTimeout(timer)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a push that comes twice is shown and timed once.
  useEffect(() => show(), [isShown, newest?.id])

  function onPress() {
    // The tap comes from the other thread, and the queue may have changed on its way.
    const [pressed] = dispatch((_, getState) => getReceivedPushArray(getState()))
    if (!pressed) return reportUnreadablePush()
    // The card stays under the finger while it slides out, and a second tap would open a second screen.
    if (pressed === opened.current) return
    opened.current = pressed
    void report('PushClick', pressed)
    void dispatch(handleDeepLink(pressed.deeplink))
    slideOut()
  }

  return {isShown, pushes, onPress, onSwipe: dropAll}
}

async function report(event: 'PushShow' | 'PushClick', data: ParsedNotification) {
  const route = await rkeNavigation.getCurrentRoute()
  NotificationsAnalytics[event](getPushAnalyticsData({data, currentPage: route?.name}))
}
