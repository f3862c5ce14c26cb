/*
 * Shows the list of chats inside two layers of error handling. The outer boundary deals with
 * failures while rendering, and the inner handler with the error state kept under
 * `MESSENGERS_SCREEN_ID`, where a retry dispatches `initMessengers`.
 */
import {MESSENGERS_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {DomainEnum} from '@vandro/ke-logger'
import {NAVIGATION} from '@vandro/rke-navigation'
import {useEffect} from 'react'
import {hurryMessengers, initMessengers} from '~/entities/messenger'
import {useIsChatSeen} from '~/libs/chat-widget'
import {ErrorBoundary, ErrorHandler} from '~/shared/errors'
import {ScreenRoot} from '~/shared/ui/uikit/layout'
import {MessengersList} from './list/MessengersList'

/** The chats tab: the specialist's conversations, or the reason why they can't be shown. */
export function MessengersScreen() {
  const dispatch = useAppDispatch()
  const isSeen = useIsChatSeen()
  // The value returned by `hurryMessengers` becomes the cleanup of the effect, so it is handed to
  // React to run when the chat is no longer seen or the screen unmounts. While unseen there is
  // nothing to start or clean up.
  useEffect(() => (isSeen ? hurryMessengers() : undefined), [isSeen])

  return (
    <ScreenRoot testID={NAVIGATION.MyMessengers}>
      <ErrorBoundary
        errorMessage="KE3-RenderError. MessengersScreen fatal render error."
        domains={[DomainEnum.CHAT_KE]}
        screenName="MessengersScreen"
      >
        <ErrorHandler screenId={MESSENGERS_SCREEN_ID} onRetryPress={() => void dispatch(initMessengers())}>
          <MessengersList />
        </ErrorHandler>
      </ErrorBoundary>
    </ScreenRoot>
  )
}
