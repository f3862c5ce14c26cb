/*
 * Shows the current search as one line of text, or a placeholder, and owns the sheet where it is
 * edited. The query comes from the store and goes to the sheet as its starting value; a submit
 * writes it back through setReduxOrdersSearch, and the cross uses the same call with an empty
 * list. Whether the sheet is open is local state, mirrored into a shared atom for the rest of the
 * app.
 */
import {useAtomValue, useSetAtom} from 'jotai'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {
  type BoardType,
  convertSearchQueryItemsToQuery,
  isFulltextModalActiveAtom,
  searchEvents,
  searchQueryAtom,
  setReduxOrdersSearch,
} from '~/entities/ke-orders-entity'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16XClose, Icon24Search} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'
import {useGeoRequest} from '../location/useGeoRequest'
import {FULLTEXT_SEARCH_EDIT_MODE_PLACEHOLDER_V2, FULLTEXT_SEARCH_HEIGHT} from '../sheet/constants'
import {LazyFulltextSearchModal} from '../sheet/LazyFulltextSearchModal'

interface Props {
  boardType?: BoardType
  customTestID?: string
}

/** Shows what is being searched for and opens the search sheet. It takes the room that its row leaves. */
export function QuickFulltext({boardType, customTestID = 'filter_fulltext_button'}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const query = useAtomValue(searchQueryAtom)
  // One string decides three things: the words shown, their colour, and whether there is a cross.
  const text = convertSearchQueryItemsToQuery(query)
  const [isOpen, setOpen] = useState(false)
  const setModalActive = useSetAtom(isFulltextModalActiveAtom)
  // Tied to the field and not to the sheet, so a search nearby is noticed however it was set.
  useGeoRequest(boardType)

  // The cleanup lowers the flag when the sheet closes and also when the field unmounts with the
  // sheet open. Otherwise the atom would go on saying that a sheet is active.
  useEffect(() => {
    if (!isOpen) return
    setModalActive(true)
    return () => setModalActive(false)
  }, [isOpen, setModalActive])

  function reset() {
    // The event tells of the search that is dropped.
    const events = searchEvents(boardType)
    // The events object was made before this call and is used after it; making it later would find
    // the search already emptied.
    setReduxOrdersSearch({currentValue: []})
    events.reset()
  }

  return (
    <View style={styles.frame}>
      <NativeTouchable
        testID={customTestID}
        accessibilityRole="search"
        style={styles.field}
        onPress={() => setOpen(true)}
      >
        <Icon24Search color={colors.g500} />
        <Typography numberOfLines={1} color={text ? 'textPrimary' : 'textSecondary'} style={styles.text}>
          {text || FULLTEXT_SEARCH_EDIT_MODE_PLACEHOLDER_V2}
        </Typography>
        {text !== '' && (
          <TouchableOpacity
            testID="delete_filter_button"
            accessibilityRole="button"
            accessibilityLabel="Сбросить поиск"
            style={styles.cross}
            onPress={reset}
          >
            <Icon16XClose color={colors.g500} />
          </TouchableOpacity>
        )}
      </NativeTouchable>
      <LazyFulltextSearchModal
        isVisible={isOpen}
        initialSearchQuery={query}
        boardType={boardType}
        onSubmit={(currentValue, querySource) => setReduxOrdersSearch({currentValue, querySource})}
        onClose={() => setOpen(false)}
      />
    </View>
  )
}

/**
 * The text takes the free width, which holds the cross at the right edge and cuts a long query to
 * fit. The cross stretches over the height of the field, so its touch area is larger than its
 * icon. The frame clips its content to the rounded corners.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  frame: {flex: 1, borderRadius: radii.m, overflow: 'hidden', backgroundColor: colors.g100},
  field: {
    height: FULLTEXT_SEARCH_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spaces[4],
  },
  text: {flex: 1, marginHorizontal: spaces[2]},
  cross: {alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: spaces[4]},
}))
