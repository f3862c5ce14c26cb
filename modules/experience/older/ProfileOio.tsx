// No screen reaches this: records are listed by `OioRecordsList`.
import {useMount, useWriteOnce} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {getImageSource} from '@vandro/utils'
import {useState} from 'react'
import {View} from 'react-native'
import {
  deletePhotos,
  PHOTO_ITEM_DEFAULT,
  type PortfolioPhotoItem,
  PortfolioPhotoList,
} from '~/modules/portfolio'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import type {OioScreen} from '../records/OioRecord'
import {ProfileOioService} from '../records/ProfileOioService'
import {reportFailure} from '../records/reportFailure'
import {type ListedSection, OioSectionList} from './OioSectionList'

/**
 * Both lists come from one answer and are set together, so the sections and the documents below
 * them belong to the same load.
 */
interface Lists {
  sections: ListedSection[]
  documents: PortfolioPhotoItem[]
}

/** Gives the documents the shape of the gallery's own photos, so that the portfolio can show them. */
function normalizeData({sections, pfileDocs}: OioScreen): Lists {
  // A `PfileDoc` has no file type or name, so both are borrowed from the portfolio's default item,
  // while the address is built from the document's host and path. A missing `pfileDocs` becomes an
  // empty list, which later leaves out the footer.
  const {type, name} = PHOTO_ITEM_DEFAULT
  return {
    sections: sections.map(section => ({...section, data: section.records})),
    documents: (pfileDocs ?? []).map(document => ({
      ...document,
      uriFile: {type, name, uri: getImageSource(document.host, document.original).uri},
    })),
  }
}

/** The older screen of the records: all sections at once, and the portfolio's documents below them. */
export function ProfileOio() {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  const [{sections, documents}, setLists] = useState<Lists>({sections: [], documents: []})

  // Handles a failure itself: the lists stay as they were, and the alert's retry runs this same
  // load again.
  const [fetchScreenData, isLoading] = useWriteOnce(async (): Promise<void> => {
    try {
      const screen = await ProfileOioService.getOiOScreen()
      // A null answer also keeps the lists of the load before, instead of emptying the screen.
      if (screen) setLists(normalizeData(screen))
    } catch (error) {
      dispatch(reportFailure(error, 'Error while loading screen data', () => fetchScreenData()))
    }
  })
  useMount(() => fetchScreenData())

  // Serves both editors: the record's gets it as `goBackToList`, and the portfolio's reaches it
  // after a deletion. Each passes in the function that closes it. Closing comes first, so the
  // editor does not stay open while the new load runs.
  function goBackAndRefetch(closeEditor: () => void) {
    closeEditor()
    fetchScreenData()
  }

  // Stays undefined without documents, so the list ends with its last card.
  const footer =
    documents.length > 0 ? (
      <PortfolioPhotoList
        documents={documents}
        goToEditPage={params => rkeNavigation.goTo(NAVIGATION.PortfolioPhotoEdit, params)}
        onSubmitDelete={(id, closeEditor) =>
          dispatch(deletePhotos([id], () => goBackAndRefetch(closeEditor)))
        }
      />
    ) : undefined

  // The indicator takes the place of the list instead of covering it, so the list is mounted anew
  // once loading ends.
  return (
    <View style={styles.root}>
      {isLoading ? (
        <CustomActivityIndicator transparent />
      ) : (
        <OioSectionList
          sections={sections}
          footer={footer}
          onRecordAddPress={record =>
            rkeNavigation.goTo(NAVIGATION.OioDetails, {record, goBackToList: goBackAndRefetch})
          }
        />
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({root: {flex: 1, backgroundColor: theme.colors.g200}}))
