import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useEffect, useState} from 'react'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke/loaders/CustomActivityIndicator'
import type {ProfileMe} from '../../session/AuthService'
import {useAuthTypeState} from '../../useAuthTypeState'
import {finishLogin} from './finishLogin'
import {ProfileDeleted} from './ProfileDeleted'

/** The session is there. The spinner stays until the app has chosen where the specialist goes. */
export function Finish() {
  const dispatch = useAppDispatch()
  const {authType} = useAuthTypeState()
  const [deleted, setDeleted] = useState<ProfileMe>()

  useEffect(() => {
    void dispatch(finishLogin(authType, setDeleted))
  }, [dispatch, authType])

  return deleted ? <ProfileDeleted banType={deleted.me?.profile?.banType} /> : <CustomActivityIndicator />
}
