import {usePersistCallback} from '@vandro/hooks'
import sumBy from 'lodash/sumBy'
import {useCallback, useMemo, useState} from 'react'
import {CHAT_EVENTS, eventReporter, type MessageImage, validateFiles} from '~/libs/chat-widget-core'
import {useOptions} from '../options/options'
import type {PreviewItem} from './ImagesPreview'
import {clearSingleImageCache} from './photos'
import {type PickedFile, withFiles} from './pickedFiles'

const NONE: never[] = []

/** The photos of one message: those that were picked, and during an edit those that it keeps. */
export function useAttachments(initialFiles: PickedFile[] = NONE) {
  const {imageValidation} = useOptions().behaviour
  const [files, setFiles] = useState(initialFiles)
  const [kept, setKept] = useState<MessageImage[]>(NONE)

  const previews = useMemo(
    (): PreviewItem[] => [
      ...files.map(file => ({
        key: file.key,
        uri: file.uri,
        remove() {
          setFiles(all => all.filter(({key}) => key !== file.key))
          clearSingleImageCache(file.uri)
        },
      })),
      ...kept.map(image => ({
        key: image._id,
        uri: image.url,
        remove: () => setKept(all => all.filter(({_id}) => _id !== image._id)),
      })),
    ],
    [files, kept],
  )

  /** Gives those that are within the limits, and tells the host of the others. What an edit keeps doesn't count. */
  const validate = usePersistCallback((picked: PickedFile[]) => {
    const [accepted, validationErrors] = validateFiles(picked, imageValidation, {
      totalFiles: files.length,
      totalSize: sumBy(files, 'size'),
    })
    if (validationErrors.length > 0)
      eventReporter.info({type: CHAT_EVENTS.SENDER_FILES_REJECTED, msgData: {validationErrors}})
    return accepted
  })

  const add = (accepted: PickedFile[]) => setFiles(attached => withFiles(attached, accepted))

  /** The picker's copies stay: a send may still be reading them. */
  const reset = useCallback((images: MessageImage[] = NONE, picked: PickedFile[] = NONE) => {
    setFiles(picked)
    setKept(images)
  }, [])

  return {files, kept, previews, validate, add, reset}
}
