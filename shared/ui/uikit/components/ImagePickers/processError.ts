import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {SnackbarType, showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'

export const FILE_TOO_BIG = {code: 'File too big'}

function codeOf(failure: unknown) {
  const code = typeof failure === 'object' && failure !== null && 'code' in failure && failure.code
  return typeof code === 'string' ? code : ''
}

/** A photo that is too big gets a snackbar, a cancel or a refused permission nothing, all else a log record. */
export function processError(error: unknown, message: string) {
  const code = codeOf(error)
  if (/big/i.test(code)) {
    const snackbar = showSnackbar('Фото слишком тяжёлое', {type: SnackbarType.ERROR, hideTimer: true})
    void getAppStore().then(store => store.dispatch(snackbar))
  } else if (!/cancel|permission/i.test(code)) {
    logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, `${LogTags.ImagePicking} ${message}`)
  }
}
