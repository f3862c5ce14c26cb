/*
 * Draws one editable list of services with its search, price sheet, help sheet and save button.
 * The editor's state and the route's `dataId` and `dataType` are turned into flat rows by
 * `generateFlatListData`, and `renderFlatListItem` draws them. `blockNavigation` stands for
 * pending changes: it shows the save bar, alters the header and the rows, and hides the
 * suggestions. The search text lives in `useEditHeader`, which passes it back here to filter the
 * rows.
 */
import {useRkeRoute} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {IS_ANDROID, IS_IOS} from '@vandro/utils-rn'
import {useCallback, useMemo} from 'react'
import {FlatList, type ListRenderItem} from 'react-native'
import {GlidingRow} from '~/platform/layoutAnimation'
import {
  BottomBar,
  Button,
  createStyleSheet,
  NavigationBarPlaceholder,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {pendingOutside} from '../editor/choice'
import {useSpecialityEditor} from '../editor/useSpecialityEditor'
import {SPECIALTY_SAVE_BUTTON_LOCATOR} from '../locators'
import {usePriceSheet} from '../priceSheet/usePriceSheet'
import {ServiceCheckboxHelpModal} from '../ServiceCheckboxHelpModal'
import {UnderSearchBar} from '../search/UnderSearchBar'
import {type FlatListItem, generateFlatListData, SEARCH_LIST_ITEM} from './generateFlatListData'
import {renderFlatListItem} from './renderFlatListItem'
import {useEditHeader} from './useEditHeader'
import {useHighlight} from './useHighlight'
import {useSaveAll} from './useSaveAll'
import {useSpecialtyList} from './useSpecialtyList'

/**
 * Keys are the ids of the data, so an id may occur just once in a list. The header and the spacer
 * have fixed ids of their own.
 */
const keyOf = ({data}: FlatListItem) => data.id

/** One level of the services tree: a project's specialties, or a specialty with the services directly under it. */
export function SpecialtiesEditScreen() {
  const styles = useStyleSheet(styleSheet)
  // `dataId` names the project or specialty whose list is shown, and `highlightId` the row to
  // point out in it.
  const {dataId = '', dataType, highlightId} = useRkeRoute<'specialtiesEditorSpecialtyListScreen'>().params
  const editor = useSpecialityEditor()
  const {selectedItems, autoselectedItems, forcedAutoselectedUnselectedItems, pricesToSave} = editor
  const {blockNavigation, isSaving, checkSpecialty, uncheckSpecialty} = editor
  // Suggestions are kept per list, so those found for one list don't show up in another.
  const suggestions = editor.specialtyInfoMap[dataId]?.suggestions

  const {mainProject, mainSpecialty, isWaiting} = useSpecialtyList(editor, dataId, dataType)
  // The title is the project's if there is one, else the specialty's. The tick beside it appears
  // for a specialty that was ticked by hand or added automatically; a project has none.
  const {searchText, headerShown, onScroll} = useEditHeader({
    dataId,
    title: (mainProject ?? mainSpecialty)?.title,
    isMainSpecialtySelected:
      !!mainSpecialty && (selectedItems.includes(dataId) || autoselectedItems.includes(dataId)),
    blockNavigation,
  })
  // One `openPrice` serves both the rows and the highlighting, so both lead to the same
  // `priceSheet` rendered below.
  const {openPrice, priceSheet} = usePriceSheet()
  // The button calls `handlePressSave` through an arrow function, so the press event doesn't reach
  // it as an argument.
  const {handlePressSave, isHelpVisible, closeHelp} = useSaveAll()

  // Building the rows filters and maps the whole list, so it is repeated just when an input
  // changes. A new input of `generateFlatListData` must also be added to the dependencies, or the
  // rows would show an old value.
  const rows = useMemo(
    () =>
      generateFlatListData({
        dataType,
        mainProject,
        mainSpecialty,
        search: searchText,
        suggestions,
        highlightId,
        isSaveRequired: blockNavigation,
        onPressEditPrice: openPrice,
        selectedItems,
        autoselectedItems,
        forcedAutoselectedUnselectedItems,
        pricesToSave,
      }),
    [
      dataType,
      mainProject,
      mainSpecialty,
      searchText,
      suggestions,
      highlightId,
      blockNavigation,
      openPrice,
      selectedItems,
      autoselectedItems,
      forcedAutoselectedUnselectedItems,
      pricesToSave,
    ],
  )
  // Counts the suggestions alone, without specialties, header or spacer: the rows '2',
  // 'other-specialties', '7' with one suggestion give 1. It is passed on for the analytics of a
  // tapped suggestion.
  const suggestsCount = rows.filter(({type}) => type === SEARCH_LIST_ITEM).length
  // Kept the same between renders while its inputs are, since a new `renderItem` makes `FlatList`
  // render its cells again.
  const renderItem = useCallback<ListRenderItem<FlatListItem>>(
    ({item, index}) => renderFlatListItem({item, index, suggestsCount, checkSpecialty, uncheckSpecialty}),
    [suggestsCount, checkSpecialty, uncheckSpecialty],
  )
  // A push or a link may lead here from a list whose changes wait for the same button.
  const pendingElsewhere = blockNavigation
    ? pendingOutside(mainProject?.specialties ?? (mainSpecialty ? [mainSpecialty] : []))
    : []
  // Gives props for the list. They are spread first there, so the props written out after them win
  // if a name repeats.
  const highlighting = useHighlight(mainSpecialty, rows, openPrice)

  const rowsStyle = useEndAboveBar(styles.rows)

  // Has to stay below all the hooks: returning earlier would change their number between renders,
  // which React doesn't allow.
  if (isWaiting) return <CustomActivityIndicator />

  return (
    <>
      <UnderSearchBar headerShown={headerShown} keyboardVerticalOffset={IS_IOS ? 10 : 0}>
        <FlatList
          {...highlighting}
          data={rows}
          keyExtractor={keyOf}
          renderItem={renderItem}
          CellRendererComponent={GlidingRow}
          keyboardShouldPersistTaps="handled"
          // The end of a save replaces the choice, and a tick made meanwhile would vanish unsaved.
          style={isSaving && styles.untouchable}
          contentContainerStyle={rowsStyle}
          onScroll={onScroll}
        />
        {blockNavigation && (
          <BottomBar useDivider={false}>
            {pendingElsewhere.length > 0 && (
              <Typography font="BodyS" color="textSecondary" numberOfLines={2} style={styles.pending}>
                Также изменено: {pendingElsewhere.join(', ')}
              </Typography>
            )}
            <Button
              variant="primaryDark"
              testID={SPECIALTY_SAVE_BUTTON_LOCATOR}
              // A price that is still being checked, its sheet closed by hand, would miss the save and be dropped.
              loading={isSaving || editor.isValidating}
              onPress={() => handlePressSave()}
            >
              Сохранить
            </Button>
          </BottomBar>
        )}
      </UnderSearchBar>
      <NavigationBarPlaceholder />
      {priceSheet}
      <ServiceCheckboxHelpModal
        title="Проверьте выбранные услуги"
        subtitle={`Убедитесь, что выбраны только услуги, которые вы${NBSP}оказываете. Оставьте нужные, и${NBSP}укажите цены`}
        isVisible={isHelpVisible}
        onClose={closeHelp}
      />
    </>
  )
}

/**
 * `untouchable` is applied during a save and makes the rows ignore touches. `pending` is the style
 * of the line naming the changes made in other lists.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  untouchable: {pointerEvents: 'none'},
  pending: {marginBottom: spaces[2], textAlign: 'center'},
  rows: {paddingBottom: IS_ANDROID ? spaces[4] : 0},
}))
