/*
 * Loads suggestions for the query and shows them in a layer over the screen's content. The layer
 * stays mounted and is merely hidden while the search is inactive, so loads run then as well. What
 * it shows follows from two shared atoms: a spinner, a failure with a retry, or the list. A tap
 * resolves the suggestion to the id of the list to open, empties the suggestions, reports the
 * choice and navigates.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {FlatList, StyleSheet, View} from 'react-native'
import {SpecialtiesAnalytics} from '~/entities/ke-profile-entity'
import {editorState, type SpecialtySuggest, specialityEditorRkeAtoms} from '~/entities/specialties'
import {LoadFailure} from '~/shared/errors'
import {Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator, Text} from '~/shared/ui/uikit-rke'
import {getIdToNavigateBySearchSuggest, loadSuggests} from '../editor/searching'
import {openSpecialtyList} from '../openSpecialtyList'
import {SuggestItem} from '../search/SuggestItem'

const KE_FORM_NEW_SERVICE_REQUEST = 'NEW_SERVICE_REQUEST'

interface Props {
  isActive: boolean
  searchQuery: string
  redirectTo?: string
}

/** What the whole tree has for the query. It covers the screen's content while the search is active. */
export function SuggestsList({isActive, searchQuery, redirectTo}: Props) {
  const styles = useStyleSheet(styleSheet)
  const suggests = useAtomValue(specialityEditorRkeAtoms.suggests)
  const isLoading = useAtomValue(specialityEditorRkeAtoms.isSuggestsLoading)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a tap empties the list, so each search starts with a load.
  useEffect(() => {
    // Runs on mount too, so the empty query is requested before anyone opens the search, and again
    // on each opening and closing even if the query is the same.
    void loadSuggests(searchQuery)
  }, [searchQuery, isActive])

  function open(suggest: SpecialtySuggest, index: number) {
    // The id to open can differ from that of the suggestion, which is why the suggestion's own id
    // travels along as highlightId.
    const dataId = getIdToNavigateBySearchSuggest(suggest)
    // This must be an empty array and not a missing value, since the drawing below takes a missing
    // value for a failed load.
    editorState.setSuggests([])
    // The reported position counts from 1: the first row has index 0 and is sent as 1.
    SpecialtiesAnalytics.SearchSubmit({
      search_hint_index: index + 1,
      search_query_text: searchQuery,
      pservice_id: dataId,
    })
    openSpecialtyList(dataId, {highlightId: suggest.id, redirectTo})
  }

  // An empty array is truthy, so a search without matches takes the list branch. For a query with
  // 0 results the list holds just its footer with the add button, and the "nothing found" text
  // follows beneath.
  return (
    <View style={[styles.overlay, !isActive && styles.hidden]}>
      {isLoading && <CustomActivityIndicator />}
      {!isLoading && !suggests && <LoadFailure reload={() => void loadSuggests(searchQuery)} />}
      {!isLoading && suggests && (
        <>
          <FlatList
            data={suggests}
            keyboardShouldPersistTaps="always"
            renderItem={({item, index}) => (
              <SuggestItem item={item} index={index} onSubmit={() => open(item, index)} />
            )}
            ListFooterComponent={<BottomFrame>{!!searchQuery && <AddServiceButton />}</BottomFrame>}
            style={styles.list}
          />
          {suggests.length === 0 && (
            <View style={styles.nothing}>
              <Text muted>Ничего не найдено</Text>
            </View>
          )}
        </>
      )}
    </View>
  )
}

/**
 * Shown for any non-empty query, even one with matches, as the service wanted may not be among
 * them.
 */
function AddServiceButton() {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  return (
    <View style={styles.addService}>
      <Button variant="secondary" onPress={() => dispatch(setKeForm({type: KE_FORM_NEW_SERVICE_REQUEST}))}>
        <Typography font="HeadingXS">Не нашли услугу? Добавьте свою</Typography>
      </Button>
    </View>
  )
}

/**
 * The list gives up its default growth so that it is only as tall as its rows and footer, which
 * leaves the rest of the height to the "nothing found" text. The overlay fills its parent, which
 * begins below the header, so the search bar stays in reach.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  overlay: {...StyleSheet.absoluteFill, zIndex: 100000, backgroundColor: colors.g100},
  hidden: {display: 'none'},
  list: {flexGrow: 0},
  nothing: {flex: 1, alignItems: 'center', paddingTop: 40},
  addService: {paddingHorizontal: spaces[6], paddingVertical: spaces[5]},
}))
