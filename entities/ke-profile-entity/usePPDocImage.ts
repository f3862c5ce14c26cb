import {useMount} from '@vandro/hooks'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {useState} from 'react'
import {SettingsProfileService} from './ProfileService'

const requestRecordPreview = apiV2RequestCreator('getPoioPpdocPreview')

/** The document of a record of education or experience. */
export const getPoioPpdocPreview = (poioId: string | number) => requestRecordPreview({poioId, inBase64: true})

/**
 * The address of a stored document's picture, or null until it has come. Only the first id counts. It is that of a record;
 * no screen gives a document's own.
 */
export function usePPDocImage(id: string | number, isRecordId = true) {
  const [uri, setUri] = useState<string | null>(null)

  async function load() {
    const preview = await (isRecordId
      ? getPoioPpdocPreview(id)
      : SettingsProfileService.getPpdocPreview(String(id)))
    return preview?.base64 ?? null
  }

  useMount(() => {
    loadPatiently(load).then(setUri, error =>
      logger.error(
        {msgData: {error, id}, tags: [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_OIO]},
        `${LogTags.Oio} Error while loading image preview params`,
      ),
    )
  })
  return uri
}
