/*
 * Turns a notice's action ids and callbacks into handlers for confirming, cancelling and closing.
 * A handler sends its action, then calls the owner's callback, then reports the click, so a failed
 * request skips the last two. Two wrappers surround this: the inner one deals with failures, the
 * outer one drops presses that overlap.
 */
import {BannerAnalytics} from '@vandro/analytics/features/BannerAnalytics'
import {logger} from '@vandro/ke-logger'
import {useEffect, useRef} from 'react'
import {RenderPlaceToCurrentPage} from '~/entities/interface-data'
import {
  type NoticeActionVariables,
  showSavingError,
  useProcessKeProfileHeadInfoNoticeActionMutation,
} from '~/entities/ke-profile-entity'

type ActionId = NoticeActionVariables['actionId']

export interface NoticeActions {
  noticeId: NoticeActionVariables['noticeId']
  confirmActionId?: ActionId
  cancelActionId?: ActionId
  confirmOnClose?: boolean
  cancelOnClose?: boolean
  onConfirm?(): void
  onCancel?(): void
  onClose?(): void
}

/**
 * The returned function resolves even when the flow rejects: the error is logged and shown to the
 * specialist instead.
 */
const tellingOfFailure = (name: string, flow: () => Promise<void>) => () =>
  flow().catch(error => {
    logger.error({msgData: {error}}, `Error in useNoticeWithActionBlock on ${name}`)
    showSavingError(error)
  })

/** What the buttons of a notice do. None of the handlers fails; after a failed action the notice stays. */
export function useNoticeWithActionBlock(notice: NoticeActions & {prepId: string}) {
  const {noticeId, prepId, confirmActionId, cancelActionId} = notice
  const {mutateAsync} = useProcessKeProfileHeadInfoNoticeActionMutation()
  const banner = {banner_type: noticeId, current_page: RenderPlaceToCurrentPage.Profile}

  // The banner object is new on each render. The ref keeps the first one, so the effect needs no
  // dependencies and the view is reported on mount only.
  const firstBanner = useRef(banner)
  useEffect(() => BannerAnalytics.bannerView(firstBanner.current), [])

  const confirmHandler = tellingOfFailure('confirmHandler', async () => {
    // Confirming without an action id still calls the callback and counts the click, whereas
    // cancelling without one does nothing.
    if (confirmActionId) await mutateAsync({actionId: confirmActionId, prepId, noticeId})
    notice.onConfirm?.()
    BannerAnalytics.bannerClick({...banner, button: 'confirm'})
  })

  const cancelHandler = tellingOfFailure('cancelHandler', async () => {
    if (!cancelActionId) return
    await mutateAsync({actionId: cancelActionId, prepId, noticeId})
    notice.onCancel?.()
    BannerAnalytics.bannerClick({...banner, button: 'cancel'})
  })

  // Uses the unguarded handlers on purpose: the guard is already taken during a close, so a
  // guarded call would return at once and send nothing.
  const closeHandler = tellingOfFailure('closeHandler', async () => {
    if (notice.cancelOnClose) await cancelHandler()
    if (notice.confirmOnClose) await confirmHandler()
    notice.onClose?.()
    BannerAnalytics.bannerClose(banner)
  })

  // A ref changes immediately, while state would let a second press in before the next render.
  const isActing = useRef(false)
  /** A press during another one would send the action twice, or the opposite one after it. */
  const oneAtATime = (handler: () => Promise<void>) => async () => {
    if (isActing.current) return
    isActing.current = true
    await handler()
    // Reached after failures too, because the handlers passed in turn them into a resolved
    // promise.
    isActing.current = false
  }
  return {
    confirmHandler: oneAtATime(confirmHandler),
    cancelHandler: oneAtATime(cancelHandler),
    closeHandler: oneAtATime(closeHandler),
  }
}
