/*
 * Draws the horizontal strip of chat filters and lets the specialist switch between them.
 * `getTabs` reduces the store's filters to a title, a dot and a selection mark, and a tap
 * dispatches the tab's index, not an id, so the order of the tabs carries meaning. The strip also
 * scrolls itself to an unread dot that would be out of sight, both on focus and when its content
 * changes size.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import type {RootState} from '@vandro/ke-common/store/types'
import {located} from '@vandro/utils'
import isEqual from 'lodash/isEqual'
import {memo, useCallback, useRef} from 'react'
import {ScrollView, View} from 'react-native'
import {applyMessengersFilter} from '~/entities/messenger'
import {Button, createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24DoteSolid} from '~/shared/ui/uikit/icons'

/** When the first dot is on this very tab, it lies beyond the screen's edge, and the strip scrolls to it. */
const FIRST_HIDDEN_TAB = 3

function getTabs({filtersList, filtersMap}: RootState) {
  const filters = filtersList.flatMap(id => filtersMap[id] ?? [])
  // Exactly one tab is selected. If several filters are flagged, the last one wins: flags true,
  // false, true give 2. If none is, `findLastIndex` gives -1 and `Math.max` lifts it to the first
  // tab.
  const selectedIndex = Math.max(
    filters.findLastIndex(({selected}) => selected),
    0,
  )
  return filters.map(({title = '', badge}, index) => ({
    title,
    hasUnread: badge > 0,
    isSelected: index === selectedIndex,
  }))
}

/** The server's filters of the chats list. */
export const TabsList = memo(function TabsList({disabled}: {disabled: boolean}) {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  // `getTabs` builds a new array at each call, so a comparison by reference would redraw the strip
  // on unrelated store changes. As the badge is already reduced to a boolean, a count going from 2
  // to 3 changes nothing here either.
  const tabs = useAppSelector(getTabs, isEqual)
  const strip = useRef<ScrollView>(null)

  // Only the first dot matters. With dots at 1 and 3 `findIndex` gives 1 and the strip stays where
  // it is; without dots it gives -1.
  const isDotHidden = tabs.findIndex(({hasUnread}) => hasUnread) === FIRST_HIDDEN_TAB
  const revealDot = useCallback(() => {
    if (isDotHidden) strip.current?.scrollToEnd({animated: true})
  }, [isDotHidden])
  // Runs on focus, and again when the callback changes while the screen is focused. Hence the
  // `useCallback` above: a new function at each render would scroll the strip back under the
  // user's finger.
  useFocusEffect(revealDot)

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tabs}
      // At the first drawing there is nothing to scroll until the tabs have their size.
      onContentSizeChange={revealDot}
    >
      {tabs.map(({title, hasUnread, isSelected}, index) => (
        <Button
          key={title}
          {...located(`listing_button_${title}`)}
          variant="tertiary"
          size="s"
          style={[styles.tab, hasUnread && styles.tabWithDot]}
          onPress={() => !disabled && dispatch(applyMessengersFilter(index))}
        >
          <View style={styles.label}>
            <Typography font="HeadingXXS" color={isSelected ? 'g500' : 'g400'}>
              {title}
            </Typography>
            {hasUnread && <Icon24DoteSolid color={TOKENS.colors.accentRed} testID="unread_dot" />}
          </View>
        </Button>
      ))}
    </ScrollView>
  )
})

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  strip: {flexGrow: 0, flexShrink: 0, backgroundColor: colors.g100},
  tabs: {paddingHorizontal: spaces[2], paddingBottom: spaces[1]},
  tab: {paddingLeft: spaces[2], paddingRight: spaces[2]},
  tabWithDot: {paddingRight: spaces[1]},
  label: {flexDirection: 'row', alignItems: 'center'},
}))
