import {afterReducers} from '@vandro/ke-common/store/afterReducers'
import {logOutAdapter, logOutReact} from '@vandro/ke-common/store/appActions'
import {rtp} from '@vandro/network/rtp/rtp'
import {logOut} from '~/modules/auth'

export const logOutHandler = afterReducers(action => {
  if (logOutReact.match(action)) rtp.close()
})

export const logOutHandlerAdapter = afterReducers((action, {dispatch}) => {
  if (logOutAdapter.match(action)) dispatch(logOut())
})
