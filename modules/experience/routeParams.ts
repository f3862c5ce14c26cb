import type {ReactNode} from 'react'
import type {OioEditableRecord, RecordId, SectionType} from './records/OioRecord'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    profileOioRecordsList: {
      sectionType: SectionType
      title: string
      /** The record whose editor opens at once; null stands for a new one. */
      initiallyOpenedId?: RecordId | null
    }
    oioDetailsScreen: {
      record: OioEditableRecord
      /** After a save or a deletion. `close` closes the form that sent it, if that is still open. */
      goBackToList(close: () => void): void
      rightComponent?: ReactNode
    }
  }
}
