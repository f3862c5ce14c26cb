import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {showToast} from '~/shared/ui/uikit'

export const FORMS_TAGS = [DomainEnum.KE_FORMS]

/** For a request that the specialist has started and can start again. */
export function reportFailure(what: string, error: unknown, ids: object = {}) {
  if (isEndOfSession(error)) return
  chooseErrorLogLevel({...ids, error, tags: FORMS_TAGS}, `${LogTags.KeForms} ${what}`)
  showToast('Что-то пошло не так, повторите попытку', {design: 'danger'})
}
