/*
 * Shows the departure editor in a bottom sheet: a search field, a list of places to pick from, the
 * chosen places as chips, and buttons to reset and save. `ListModal` handles the sheet and
 * refreshes the selected places when it goes away; `Editor` draws what `useLeaveGeoPlaceEditor`
 * holds. Edits stay in that hook until the save button hands the whole list to `saveDeparture`. A
 * successful save closes the editor through `onClose`.
 */
import {useIsMounted} from '@vandro/hooks'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {IS_ANDROID, useIsCrampedByKeyboard} from '@vandro/utils-rn'
import {useEffect, useRef} from 'react'
import {View} from 'react-native'
import {LoadFailure} from '~/shared/errors'
import {AboveScreens} from '~/shared/route-sheet'
import {
  BottomBar,
  type BottomSheetRef,
  BottomSheetScrollView,
  BottomSheetWrapper,
  Button,
  createStyleSheet,
  Divider,
  Input,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon24Search} from '~/shared/ui/uikit/icons'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import type {GeoPlace} from './GeoPlace'
import {SelectedGeoPlaceItem, SuggestedGeoPlaceItem} from './geoPlaceItems'
import {DEPARTURE, refreshSelectedGeoPlaces, reloadDeparture} from './geoPlaceQueries'
import {saveDeparture, useLeaveGeoPlaceEditor} from './useLeaveGeoPlaceEditor'

const TITLE_LIST_MODAL_LOCATOR = 'list_modal_title'
const INPUT_LIST_MODAL_LOCATOR = 'list_modal_input'
const SNAP_POINTS = ['90%']

/**
 * Shared by the sheet and its content: `onClose` is called when the sheet has closed by itself and
 * also after a successful save.
 */
interface Props {
  title: string
  onClose(): void
}

/** The editor of the departure areas, mounted for one opening. What isn't saved is dropped without a question. */
export function ListModal({title, onClose}: Props) {
  // Lets the back button close the sheet itself; the parent then hears of it through `onClosed`,
  // just as after any other dismissal.
  const sheet = useRef<BottomSheetRef>(null)
  // When it closes: the next opening, and the profile's notice, start from what the server has by then.
  useEffect(() => refreshSelectedGeoPlaces, [])

  return (
    <AboveScreens onBack={() => sheet.current?.close()}>
      <BottomSheetWrapper ref={sheet} snapPoints={SNAP_POINTS} onClosed={onClose}>
        <Editor title={title} onClose={onClose} />
      </BottomSheetWrapper>
    </AboveScreens>
  )
}

function Editor({title, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const editor = useLeaveGeoPlaceEditor()
  // `reload` is set when a load has failed. It is offered below if there are no places to show, so
  // a partial result stays usable.
  const {searchMode, reload, selectedCaption, visibleSelectedItems: chips} = editor
  // One list serves both modes. The mode is also passed to `selectGeoPlace` with each pick, as
  // 'search' or 'suggest', to tell where the place came from.
  const places = searchMode ? editor.visibleFoundGeoPlaces : editor.visibleSuggestedItems
  // A save can outlast the sheet. Without this check, one that ends after the user has dismissed
  // the editor would call `onClose` a second time.
  const isStillOpen = useIsMounted()
  // While the keyboard leaves little room, the bar with the buttons gives way to a plain
  // `BottomFrame`.
  const isCramped = useIsCrampedByKeyboard()

  // After a failure the sheet stays open with the choice.
  const [save, isSaving] = useRetriedSave(
    async (places: GeoPlace[]) => {
      // A rejected save throws here, so the closing step below is skipped. The places come as an
      // argument from the press, so the call doesn't read the editor's later state.
      await saveDeparture(places)
      if (isStillOpen()) onClose()
    },
    DEPARTURE,
    {reload: reloadDeparture},
  )

  // With an empty list, a failed load shows the retry, and "nothing found" appears in search mode
  // once nothing is loading or failed. Outside search an empty list shows no text. The heading
  // over the chips needs a caption or at least one chip.
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={IS_ANDROID ? 0 : 8}>
      <BottomSheetScrollView
        keyboardShouldPersistTaps="always"
        // The sheet closes with the answer, and a place chosen now would go with it.
        style={isSaving && styles.untouchable}
        contentContainerStyle={styles.content}
      >
        <Typography font="HeadingM" testID={TITLE_LIST_MODAL_LOCATOR}>
          {title}
        </Typography>
        <Input
          testID={INPUT_LIST_MODAL_LOCATOR}
          placeholder="Метро, район, город области"
          leading={<Icon24Search color={colors.g450} />}
          value={editor.searchValue}
          onChangeText={editor.setSearchValue}
        />
        <View>
          {places.length === 0 && reload && <LoadFailure reload={reload} />}
          {searchMode && places.length === 0 && !reload && !editor.isSearchLoading && (
            <Typography font="BodyM" color="g450">
              Ничего не найдено
            </Typography>
          )}
          {places.map(place => (
            <SuggestedGeoPlaceItem
              key={place.id}
              geoPlace={place}
              selected={place.isSelected}
              onClick={() => editor.selectGeoPlace(place, searchMode ? 'search' : 'suggest')}
            />
          ))}
        </View>
        <Divider />
        {(selectedCaption !== '' || chips.length > 0) && (
          <Typography color="g450" style={styles.heading}>
            Выбранные места
          </Typography>
        )}
        {selectedCaption !== '' && <Typography font="BodyM">{selectedCaption}</Typography>}
        <View style={styles.chips}>
          {chips.map(place => (
            <SelectedGeoPlaceItem
              key={place.id}
              geoPlace={place}
              onPress={() => editor.unselectGeoPlace(place.id)}
            />
          ))}
        </View>
      </BottomSheetScrollView>
      {isCramped ? (
        <BottomFrame />
      ) : (
        <BottomBar useDivider style={styles.footer}>
          <Button
            variant="secondary"
            disabled={editor.isResetButtonDisabled || isSaving}
            onPress={editor.resetSelectedItems}
          >
            Сбросить
          </Button>
          <Button
            variant="primaryDark"
            loading={isSaving}
            disabled={editor.isSaveButtonDisabled}
            onPress={() => save(editor.placesToSave)}
          >
            Сохранить
          </Button>
        </BottomBar>
      )}
    </KeyboardAvoidingView>
  )
}

/**
 * `untouchable` covers the scrolled part: the field, the list and the chips. The bottom bar lies
 * outside it, so its buttons have to take `isSaving` into account themselves.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  untouchable: {pointerEvents: 'none'},
  content: {gap: spaces[4], paddingHorizontal: spaces[5], paddingBottom: spaces[4]},
  heading: {fontSize: 14},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[2]},
  footer: {gap: spaces[2]},
}))
