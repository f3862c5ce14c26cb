import {AttachFilesDoc, type AttachFilesDocProps} from './components/AttachFilesDoc'
import {AttachFilesError} from './components/AttachFilesError'
import {AttachFilesLoading} from './components/AttachFilesLoading'
import {AttachFilesPlus, type AttachFilesPlusProps} from './components/AttachFilesPlus'
import {AttachFilesPreview, type AttachFilesPreviewProps} from './components/AttachFilesPreview'
import type {TileProps} from './components/BaseBox'

export type AttachFilesProps =
  | ({type: 'preview'} & AttachFilesPreviewProps)
  | ({type: 'loading' | 'error'} & TileProps)
  | ({type: 'plus'} & AttachFilesPlusProps)
  | ({type: 'doc'} & AttachFilesDocProps)

/** The square tile of an attached file. Any other type draws nothing. */
export function AttachFiles(props: AttachFilesProps) {
  switch (props.type) {
    case 'preview':
      return <AttachFilesPreview {...props} />
    case 'loading':
      return <AttachFilesLoading {...props} />
    case 'error':
      return <AttachFilesError {...props} />
    case 'plus':
      return <AttachFilesPlus {...props} />
    case 'doc':
      return <AttachFilesDoc {...props} />
    default:
      return null
  }
}
