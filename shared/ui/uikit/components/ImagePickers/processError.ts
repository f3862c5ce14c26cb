import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {tellOfMissingPhotos} from '~/platform/photoPicker/tellingOfFailures'

export const FILE_TOO_BIG = {code: 'File too big'}

function codeOf(failure: unknown) {
  const code = typeof failure === 'object' && failure !== null && 'code' in failure && failure.code
  return typeof code === 'string' ? code : ''
}

/** The specialist hears of a photo that is too big, nobody of a cancel or a refused permission, and the log of all else. */
export function processError(error: unknown, message: string) {
  const code = codeOf(error)
  if (/big/i.test(code)) {
    tellOfMissingPhotos('Фото слишком тяжёлое')
  } else if (!/cancel|permission/i.test(code)) {
    logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, `${LogTags.ImagePicking} ${message}`)
  }
}
