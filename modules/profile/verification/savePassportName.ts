import {watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {EDIT_NAME_CODE, loadProfile, SettingsProfileService} from '~/entities/ke-profile-entity'
import {alert} from '~/platform/alert'

/** Makes the name in the passport the profile's. Its sheet has closed by now, so every failure is told in an alert. */
export const savePassportName =
  (name: string): AppThunk<Promise<void>> =>
  async dispatch => {
    const isSameAccount = watchAccount()
    try {
      const answer = await SettingsProfileService.saveProfileItem(EDIT_NAME_CODE, name)
      if (!isSameAccount()) return
      if (answer?.error) alert.show({title: 'Не удалось обновить ФИО', message: answer.error})
      else await dispatch(loadProfile())
    } catch (error) {
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_PROFILE]},
        `${LogTags.Profile} Не удалось сохранить ФИО из паспорта`,
      )
      if (!isSameAccount()) return
      dispatch(
        showRetryAlert({error, onPressRetry: () => isSameAccount() && void dispatch(savePassportName(name))}),
      )
    }
  }
