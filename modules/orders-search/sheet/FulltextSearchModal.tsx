/*
 * Puts together the search sheet: the bar on top, scrolling hints under it, and a footer with the
 * submit button. The state and the requests live in useSearchSheet, and this component only wires
 * its handlers to the parts. Hints of one answer are split by type into two blocks of chips, with
 * grouped suggestions below them.
 */
import {View} from 'react-native'
import {textField} from '~/platform/textField'
import {
  createStyleSheet,
  MicroBottomSheetAsModal,
  MicroBottomSheetScrollView,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {FullextSearchSuggestGroups} from './FullextSearchSuggestGroups'
import {FulltextSearchBarV2} from './FulltextSearchBarV2'
import {FulltextSearchGeoTimeBlock, FulltextSearchPservicesBlock} from './hintBlocks'
import {KeyboardAvoidingFooter} from './KeyboardAvoidingFooter'
import {type FulltextSearchModalProps, useSearchSheet} from './useSearchSheet'

/**
 * A hint whose type is in neither of these two lists gets no chip, so a new type must be added to
 * one of them to be seen.
 */
const SERVICES = ['PSERVICE', 'PSERVICE_HISTORY']
const PLACES_AND_TIMES = ['GEO', 'ALLOC', 'TIME']

/** Where the specialist types or picks what to search for. The caller's query changes only with a submit. */
export function FulltextSearchModal(props: FulltextSearchModalProps) {
  const styles = useStyleSheet(styleSheet)
  // Closing has two stages: pending requests are cancelled as it begins, and abandon runs once the
  // sheet has closed. The keyboard's search key and the footer share one submit.
  const search = useSearchSheet(props)

  // Each block gets its own share and the whole list besides. For PSERVICE, GEO and TIME the
  // services block has one item and the other block two, while both number their presses within
  // all three.
  const hintsOf = (kinds: string[]) => ({
    items: search.entities.filter(({type}) => kinds.includes(type)),
    unfilteredItems: search.entities,
    onPress: search.pickEntity,
  })

  return (
    <MicroBottomSheetAsModal
      type="screen"
      isVisible={props.isVisible}
      onClosing={search.cancelPendingRequests}
      onClosed={search.abandon}
    >
      <BottomFrame style={styles.fill}>
        <View style={styles.bar}>
          <FulltextSearchBarV2
            value={search.text}
            returnKeyType="search"
            onChangeText={search.type}
            onCleared={search.clear}
            onSubmitEditing={search.submit}
          />
        </View>
        <KeyboardAvoidingView behavior="padding">
          <MicroBottomSheetScrollView style={styles.fill}>
            <View {...textField.keepsFocus} style={styles.hints}>
              <FulltextSearchPservicesBlock {...hintsOf(SERVICES)} />
              <FulltextSearchGeoTimeBlock {...hintsOf(PLACES_AND_TIMES)} />
              <FullextSearchSuggestGroups
                suggestGroups={search.groups}
                onSuggestClick={search.submitWithItem}
                onSuggestItemRemoved={search.removeRow}
              />
            </View>
          </MicroBottomSheetScrollView>
          <KeyboardAvoidingFooter
            snippetsCount={search.snippetsCount}
            isLoadingCount={search.isLoadingCount}
            onSubmit={search.submit}
          />
        </KeyboardAvoidingView>
      </BottomFrame>
    </MicroBottomSheetAsModal>
  )
}

// In React's tools and warnings the sheet is known by this name.
FulltextSearchModal.displayName = 'FulltextSearchModalV2'

/**
 * The bar and the hints have the same side padding, so their edges line up although only the hints
 * scroll.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  fill: {flex: 1},
  bar: {paddingHorizontal: spaces[6]},
  hints: {paddingHorizontal: spaces[6], paddingBottom: spaces[4]},
}))
