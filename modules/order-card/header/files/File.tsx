import {useWriteOnce} from '@vandro/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {NAVIGATION, rkeNavigation, useRkeNavigation} from '@vandro/rke-navigation'
import {IS_ANDROID, isFileExists} from '@vandro/utils-rn'
import type {StyleProp, ViewStyle} from 'react-native'
import {files} from '~/platform/files'
import {fileViewer} from '~/platform/fileViewer'
import {AttachFiles, showAlert} from '~/shared/ui/uikit'
import {documentName} from './documentName'

const CANT_OPEN = 'Не удаётся открыть файл'

interface Props {
  link: string
  name: string
  style?: StyleProp<ViewStyle>
  onPress?(): void
  onError?(): void
}

/** The tile of a document. A tap fetches it, unless it is on the phone already, and opens it in another app. */
export function File({link, name, style, onPress, onError}: Props) {
  const navigation = useRkeNavigation()
  const [open, isDownloading] = useWriteOnce(async () => {
    onPress?.()
    if (!(await openDocument(link, () => navigation.isFocused()))) onError?.()
  })
  if (isDownloading) return <AttachFiles type="loading" size="m" style={style} />
  return <AttachFiles type="doc" size="m" filename={name} style={style} onPress={() => open()} />
}

/**
 * Tells whether it worked; a failure has been shown by then. Whoever has left the card during the download hears nothing
 * more of it, and finds the document on the phone at the next tap.
 */
async function openDocument(link: string, isWanted: () => boolean) {
  let path: string
  try {
    path = files.documentPath(documentName(link))
    if (!(await isFileExists(path))) await files.download(link, path)
  } catch (error) {
    processError(error, link, 'Error during fetching file.')
    if (isWanted()) showAlert({title: 'При загрузке документа произошла ошибка'})
    return false
  }
  if (!isWanted()) return true
  try {
    await fileViewer.open(path)
    return true
  } catch (error) {
    processError(error, link, 'Error during opening file.')
    alertCantOpen()
    return false
  }
}

function processError(error: unknown, link: string, message: string) {
  // That no installed app opens the file is nobody's fault.
  if (!(error instanceof Error) || /no app associated/i.test(error.message)) return
  // A file's name is the client's own text, and its link opens it for anyone.
  logger.error(
    {msgData: {document: documentName(link)}, error, tags: [DomainEnum.KE_ORDER]},
    `${LogTags.Order} ${message}`,
  )
}

function alertCantOpen() {
  if (!IS_ANDROID) return showAlert({title: CANT_OPEN})
  showAlert({
    title: CANT_OPEN,
    message:
      'Скорее всего, для просмотра нужно специальное приложение. Если не получится разобраться, напишите нам.',
    positiveButtonText: 'Написать в поддержку',
    onPressPositiveButton: () => rkeNavigation.goTo(NAVIGATION.SupportChat, {}),
  })
}
