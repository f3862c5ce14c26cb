/*
 * Draws the parts of a rating list: a player's row, the divider between the prize places and the
 * rest, and the banner about the player's prize. They keep no state and show the server's texts as
 * they come; the banner only reports its press to the caller.
 */
import type {Game25GlobalRatingItem, Game25YourPrizeBanner} from '@vandro/network/schema.generated'
import {View} from 'react-native'
import {Chip, createStyleSheet, TitleRow, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ArrowUp} from '~/shared/ui/uikit/icons'
import {game25CommonStylesheet} from '../game25CommonStylesheet'

export function RatingRow({row}: {row: Game25GlobalRatingItem}) {
  const {rank, userName, result, resultDate, isHighlighted: isOwn, isRankHighlighted: isPrize} = row
  const common = useStyleSheet(game25CommonStylesheet)
  const styles = useStyleSheet(styleSheet)
  // Rank and result are semibold for the player's own row and for a prize place; the name is so
  // only in the own row. A prize place also has a purple result, and an own row a purple ground.
  const markedFont = isOwn || isPrize ? 'BodyMCompactSemiBold' : 'BodyMCompact'
  // common.purple stands after styles.row because both set a background and the later one wins.
  return (
    <View
      testID={isOwn ? 'game25_own_row' : 'game25_row'}
      style={[common.row, styles.row, isOwn && common.purple]}
    >
      <View style={[styles.place, isPrize && styles.prizePlace]}>
        <Typography font={markedFont} color={isOwn || isPrize ? 'g500' : 'g450'}>
          {rank}
        </Typography>
      </View>
      <View style={common.rest}>
        {!!userName && (
          <Typography font={isOwn ? 'BodyMCompactSemiBold' : 'BodyMCompact'}>{userName}</Typography>
        )}
        {!!resultDate && (
          <Typography font="BodyS" color={isOwn ? 'g500' : 'g450'}>
            {resultDate}
          </Typography>
        )}
      </View>
      <Typography font={markedFont} color={isPrize ? 'purple500' : 'g500'}>
        {result}
      </Typography>
    </View>
  )
}

/** The rows above it win prizes. */
export function PrizeDivider() {
  const arrow = <Icon24ArrowUp color={TOKENS.colors.purple500} />
  return (
    <View style={[useStyleSheet(game25CommonStylesheet).row, useStyleSheet(styleSheet).divider]}>
      {arrow}
      <Typography font="BodyLSemiBold" color="purple500">
        Призовые места
      </Typography>
      {arrow}
    </View>
  )
}

export function PrizeBanner({banner, onPress}: {banner: Game25YourPrizeBanner; onPress(): void}) {
  const {header, description, bottomText, buttonName} = banner
  const styles = useStyleSheet(styleSheet)
  // Without a buttonName there is no chip, and so no way to the prizes from here. An empty
  // description becomes undefined, so that TitleRow gets no empty subtitle.
  return (
    <View style={styles.banner}>
      <TitleRow font="HeadingXS" subtitle={description || undefined} noMargin>
        {header}
      </TitleRow>
      {!!bottomText && <Typography font="HeadingS">{bottomText}</Typography>}
      {!!buttonName && (
        <Chip size="s" variant="tertiary" style={styles.chip} onPress={onPress}>
          <Typography font="BodyM">{buttonName}</Typography>
        </Chip>
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}, currentBreakpoint}) => {
  // Both the height and the least width of a place. Half of it as the radius makes a circle around
  // a short rank, and a longer one stretches it into a pill.
  const placeSize = currentBreakpoint === 'm' ? spaces[6] : spaces[8]
  return {
    row: {
      paddingVertical: spaces[3],
      paddingHorizontal: spaces[4],
      borderRadius: radii.m,
      backgroundColor: colors.g200,
    },
    place: {minWidth: placeSize, height: placeSize, alignItems: 'center', justifyContent: 'center'},
    prizePlace: {borderRadius: placeSize / 2, backgroundColor: colors.purple300},
    divider: {justifyContent: 'center', paddingVertical: spaces[2]},
    banner: {gap: spaces[3], padding: spaces[4], borderRadius: radii.m, backgroundColor: colors.purple100},
    chip: {alignSelf: 'flex-start'},
  }
})
