/*
 * Derives picture keys from the message's key, so both must change together: m1 and picture 7 give
 * m1-7-image.
 */
import type {ChatMessage} from './records'

export const getMessageImageKey = (messageKey: string, imageId: string) => `${messageKey}-${imageId}-image`

export function updateMessageKeys(message: ChatMessage, $key: string): ChatMessage {
  const images = message.images?.map(image => ({...image, $key: getMessageImageKey($key, image._id)}))
  return {...message, $key, ...(images && {images})}
}
