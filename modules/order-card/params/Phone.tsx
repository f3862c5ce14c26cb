import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {isPhoneNumber, noop} from '@vandro/utils'
import {callPhoneNumber} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {getOrderMessengersMap, sendObmenKont} from '~/entities/messenger'
import type {OrderParam} from '~/entities/order'
import {Icon16Phone} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView, ParamLink} from '../card/BaseBlock'

const HIDDEN_LENGTH = 5

const lettersOf = (text: string) =>
  [...text].filter(sign => sign.toLowerCase() !== sign.toUpperCase()).join('')

/** The client's phone. Its end is hidden, so that every call goes through the app and is counted. */
export function Phone({orderId, param}: {orderId: string; param?: OrderParam}) {
  const dispatch = useAppDispatch()
  if (!param) return null
  const {label, txt = ''} = param

  function call() {
    DefaultAnalytics.showNumber(orderId)
    void dispatch(trackPhoneNumberClick(orderId))
    callPhoneNumber(txt).catch(noop)
  }

  return (
    <BaseBlock>
      <BaseParamView title={lettersOf(label)} leading={<Icon16Phone />}>
        {isPhoneNumber(txt) ? (
          <ParamLink onPress={call}>{`${txt.slice(0, -HIDDEN_LENGTH)}****`}</ParamLink>
        ) : (
          txt
        )}
      </BaseParamView>
    </BaseBlock>
  )
}

/** Tells the order's chat, if there is one, that the contacts have been exchanged. */
export const trackPhoneNumberClick =
  (orderId: string): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const prepId = getDefaultStore().get(profileIdAtom) ?? ''
    // News of an order make its record before there is a chat.
    if (!getOrderMessengersMap(getState())[orderId]?.chatsList.length) return
    try {
      await sendObmenKont(orderId, prepId)
    } catch (error) {
      chooseErrorLogLevel({error, prepId, orderId}, 'Failed to send show number')
    }
  }
