import type {AppThunk} from '@vandro/ke-common/store/types'

type LogOut = () => AppThunk<Promise<void>>

let logOut: LogOut | undefined

/** The registration form can be left only by logging out, which lies in a room above. Start-up hands it over. */
export function setFormsLogOut(thunk: LogOut) {
  logOut = thunk
}

export function getFormsLogOut() {
  if (!logOut) throw new Error('Start-up has not handed the log-out to the forms')
  return logOut
}
