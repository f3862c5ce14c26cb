import {afterReducers} from '@vandro/ke-common/store/afterReducers'
import {logOutAdapter, logOutReact} from '@vandro/ke-common/store/appActions'
import {rtp} from '@vandro/network/rtp/rtp'
import {logOut} from '~/modules/auth'
import {hideToast} from '~/shared/ui/uikit/components/Toast/toastApi'

export const logOutHandler = afterReducers(action => {
  if (!logOutReact.match(action)) return
  rtp.close()
  // A refused session also fails what was being saved, and the toast of that would lie over the login.
  hideToast()
})

export const logOutHandlerAdapter = afterReducers((action, {dispatch}) => {
  if (logOutAdapter.match(action)) dispatch(logOut())
})
