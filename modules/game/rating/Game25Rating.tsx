/*
 * Shows the common rating, one list per tab, with the player's own row pinned below when the
 * server sends it apart. Game25Rating loads the lists, sets the header and holds the state of the
 * prizes' sheet; Ratings keeps the chosen tab and whether the list is scrolled. The sheet opens
 * from the header's gift button or from the prize banner, each shown only when the answer asks for
 * it.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useBool, useMount} from '@vandro/hooks'
import type {Game25GlobalRating, Game25YourPrizeBanner} from '@vandro/network/schema.generated'
import {useAtomValue} from 'jotai'
import {Fragment, useState} from 'react'
import {ScrollView, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {LoadFailure} from '~/shared/errors'
import {
  BottomBar,
  createStyleSheet,
  Gradient,
  SegmentedControl,
  TOKENS,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {useGame25GlobalRatingsScreenQuery} from '../game.generated'
import {game25CommonStylesheet} from '../game25CommonStylesheet'
import {useGameBar} from '../gameBar'
import {Game25PrizeModal} from '../sheets/Game25PrizeModal'
import {PrizeBanner, PrizeDivider, RatingRow} from './rows'

/**
 * Takes the panel's own colour from opaque at the top to nothing, so rows seem to dissolve under
 * the edge.
 */
const FADE = {
  colors: [TOKENS.colors.g100, TOKENS.colors.g100],
  opacityColors: [1, 0],
  locations: [0, 100],
  start: {x: 0, y: 0},
  end: {x: 0, y: 100},
}

export function Game25Rating() {
  const [arePrizesOpen, openPrizes, closePrizes] = useBool(false)
  const {data, isFetching, refetch} = useGame25GlobalRatingsScreenQuery({
    prepId: useAtomValue(profileIdAtom),
  })
  const screen = data?.game25GlobalRatingsScreen
  // Until the answer arrives there is no button; useGameBar puts in a new header once the flag
  // turns true.
  useGameBar('Общий рейтинг', screen?.shouldLinkToModalBeStyledAsPrize ? 'gift' : null, openPrizes)
  useMount(() => CommonAnalytics.ScreenVisited({screen_name: 'Game25Rating'}))

  // An answer with no ratings is treated like a failed load and offers the reload, so Ratings can
  // count on at least one entry.
  return (
    <>
      {isFetching && <CustomActivityIndicator />}
      {!isFetching &&
        (screen?.ratings?.length ? (
          <Ratings ratings={screen.ratings} banner={screen.yourPrizeBanner} onPrizesPress={openPrizes} />
        ) : (
          <LoadFailure reload={() => void refetch()} />
        ))}
      {arePrizesOpen && <Game25PrizeModal onClose={closePrizes} />}
    </>
  )
}

interface RatingsProps {
  ratings: Game25GlobalRating[]
  banner?: Game25YourPrizeBanner | null
  onPrizesPress(): void
}

/** Mounted anew after each load, and so starts on the tab that the server has selected. */
function Ratings({ratings, banner, onPrizesPress}: RatingsProps) {
  const styles = useStyleSheet(styleSheet)
  // findIndex gives -1 when no rating is selected, and Math.max turns that into the first tab.
  const [tab, setTab] = useState(
    Math.max(
      0,
      ratings.findIndex(rating => rating.selected),
    ),
  )
  // Draws the line under the tabs once the list has moved. An overscroll at the top gives a
  // negative offset and leaves it off.
  const [isScrolled, setIsScrolled] = useState(false)
  const {topResults, isolatedCurrentResult} = ratings[tab] ?? {}
  const hasTabs = ratings.length > 1

  // The fade comes after the list to lie on top of it, and a pinned own row takes the place of the
  // BottomFrame that otherwise ends the list.
  return (
    <View style={useStyleSheet(game25CommonStylesheet).panel}>
      {hasTabs && (
        <View style={[styles.tabs, isScrolled && styles.scrollLine]}>
          <SegmentedControl activeIndex={tab} onChange={setTab}>
            {ratings.map(({title}, index) => (
              <SegmentedControl.Item key={title} index={index}>
                {title}
              </SegmentedControl.Item>
            ))}
          </SegmentedControl>
        </View>
      )}
      <ScrollView
        contentContainerStyle={[styles.list, hasTabs && styles.underTabs]}
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => setIsScrolled(nativeEvent.contentOffset.y > 0)}
      >
        {banner && <PrizeBanner banner={banner} onPress={onPrizesPress} />}
        {topResults?.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: players with equal times share a place.
          <Fragment key={index}>
            {row && (row.isDivider ? <PrizeDivider /> : <RatingRow row={row} />)}
          </Fragment>
        ))}
        {!isolatedCurrentResult && <BottomFrame />}
      </ScrollView>
      <View style={styles.fade}>
        <Gradient {...FADE} style={styles.gradient} />
      </View>
      {isolatedCurrentResult && (
        <BottomBar>
          <RatingRow row={isolatedCurrentResult} />
        </BottomBar>
      )}
    </View>
  )
}

/**
 * The tabs have a transparent border from the start, so its colour can change without moving the
 * list. fade is as high as the list's top padding, so without tabs the first row starts below it,
 * and pointerEvents none lets touches through.
 */
const styleSheet = createStyleSheet(({theme: {colors, grids, spaces}}) => ({
  tabs: {
    paddingHorizontal: grids.containerHorizontalContent,
    paddingTop: spaces[6],
    paddingBottom: spaces[3],
    borderBottomWidth: 1,
    borderColor: 'transparent',
  },
  scrollLine: {borderColor: colors.g280},
  list: {
    gap: spaces[2],
    paddingHorizontal: grids.containerHorizontalContent,
    paddingTop: spaces[6],
    paddingBottom: spaces[4],
  },
  underTabs: {paddingTop: spaces[1]},
  fade: {position: 'absolute', top: 0, left: 0, right: 0, height: spaces[6], pointerEvents: 'none'},
  gradient: {flex: 1},
}))
