import {isNetworkConnectionError} from '@vandro/network/networkErrors'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {SOMETHING_BROKE} from '@vandro/utils-rn/friendlyErrorAlert'
import {alert} from '~/platform/alert'
import {tryAnew} from '~/platform/http/tryAnew'
import {watchAccount} from '../account/accountState'
import {setIsRetryError, setLastRetryError} from './shutters'
import type {AppThunk} from './types'

/** In seconds. */
export const RETRY_ERROR_INTERVAL = 5

const NO_CONNECTION = {
  title: 'Кажется, нет интернета',
  message: 'Проверьте соединение и попробуйте ещё раз',
}

interface RetryAlert {
  /** What went wrong. The end of a session is told to nobody. */
  error: unknown
  title?: string
  message?: string
  onPressRetry(): void
  onPressCancel?(): void
  /** For what would be lost without another try: it is offered however soon the last one has failed. */
  isLastChance?: boolean
}

/** Offers to try again; when a retry fails again at once, offers the support chat in its place and gives false. */
export const showRetryAlert =
  ({error, title, message, onPressRetry, onPressCancel, isLastChance}: RetryAlert): AppThunk<boolean> =>
  (dispatch, getState) => {
    // The alert would stand over the login or the next account, with nothing to repeat.
    if (isEndOfSession(error)) return false

    const shownAt = Date.now() / 1000
    const {lastRetryError} = getState().shutters
    if (!isLastChance && lastRetryError !== 0 && shownAt - lastRetryError < RETRY_ERROR_INTERVAL) {
      dispatch(setIsRetryError(true))
      return false
    }

    // An alert can outlive the account that it speaks to.
    const account = watchAccount()
    function retry() {
      if (!account.isCurrent()) return
      tryAnew()
      onPressRetry()
      dispatch(setLastRetryError(shownAt))
    }

    const texts = isNetworkConnectionError(error) ? NO_CONNECTION : SOMETHING_BROKE
    alert.show({
      title: title ?? texts.title,
      message: message ?? texts.message,
      buttons: [
        {text: 'Отмена', style: 'cancel', onPress: () => account.isCurrent() && onPressCancel?.()},
        {text: 'Ещё раз', onPress: retry},
      ],
      cancelable: false,
    })
    return true
  }
