/*
 * Draws the two faces of the main menu from one server answer: OnboardingPage explains the game,
 * MenuPage sums up the player's results. The optional parts appear only when the answer carries
 * them, and both pages end in the same StartButton, which opens the game. The banner in the menu
 * leads to the rating. Nothing is loaded or kept here; the parent passes the whole screen.
 */
import type {Game25PersonalStatsScreen, Game25YourRatingBanner} from '@vandro/network/schema.generated'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {Pressable, ScrollView, View} from 'react-native'
import {BottomBar, Button, createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronRight, Icon24Trophy} from '~/shared/ui/uikit/icons'
import {Bullets, FigureRow, Game25RulesLink, TimeBlock} from '../blocks'
import {game25CommonStylesheet} from '../game25CommonStylesheet'
import {OnboardingPicture} from '../pictures'

interface Props {
  screen: Game25PersonalStatsScreen
}

export function OnboardingPage({screen}: Props) {
  const {onBoardingHeader, onBoardingBullets, legalRulesUrl} = screen
  const common = useStyleSheet(game25CommonStylesheet)
  const styles = useStyleSheet(styleSheet)
  // The title block has the colour of the stack's header above it, and bounces={false} keeps an
  // iOS overscroll from pulling the two apart. The rules link sits inside the bullets' block, so
  // an answer without bullets shows no link either.
  return (
    <View style={styles.onboarding}>
      <ScrollView bounces={false}>
        <View style={[styles.titleBlock, common.purple]}>
          <OnboardingPicture />
          {!!onBoardingHeader && (
            <Typography font="HeadingM" style={common.centred}>
              {onBoardingHeader}
            </Typography>
          )}
        </View>
        {!!onBoardingBullets?.length && (
          <View style={common.content}>
            <Bullets texts={onBoardingBullets} />
            {!!legalRulesUrl && <Game25RulesLink url={legalRulesUrl} />}
          </View>
        )}
      </ScrollView>
      <StartButton screen={screen} />
    </View>
  )
}

export function MenuPage({screen}: Props) {
  const {bestResult, infoBlock, yourRatingBanner} = screen
  const common = useStyleSheet(game25CommonStylesheet)
  // infoBlock may hold null rows, which are skipped, and its titles serve as keys, so they have to
  // differ within one answer.
  return (
    <View style={common.panel}>
      <ScrollView contentContainerStyle={common.content}>
        {!!bestResult && <TimeBlock title="Лучшее время" value={bestResult} />}
        {!!infoBlock?.length && (
          <View style={common.block}>
            {infoBlock.map(row => row && <FigureRow key={row.title} {...row} />)}
          </View>
        )}
        {yourRatingBanner && <RatingBanner {...yourRatingBanner} />}
      </ScrollView>
      <StartButton screen={screen} />
    </View>
  )
}

function RatingBanner({header, rating, description}: Game25YourRatingBanner) {
  const common = useStyleSheet(game25CommonStylesheet)
  // The header's text is semibold only when a description stands below it; it takes the free width
  // and so pushes the rating and the chevron to the right edge.
  return (
    <Pressable
      role="button"
      testID="game25_rating_banner"
      style={[common.block, common.purple]}
      onPress={() => rkeNavigation.goTo(NAVIGATION.Game25Rating)}
    >
      <View style={common.row}>
        <Icon24Trophy color={TOKENS.colors.g500} />
        <Typography font={description ? 'BodyLSemiBold' : 'BodyL'} style={common.rest}>
          {header}
        </Typography>
        <Typography font="BodyLSemiBold">{rating}</Typography>
        <Icon24ChevronRight />
      </View>
      {!!description && <Typography font="BodyM">{description}</Typography>}
    </Pressable>
  )
}

function StartButton({screen}: Props) {
  // || rather than ?? makes an empty buttonName, and not just a missing one, fall back to the
  // built-in text.
  return (
    <BottomBar useDivider={false}>
      <Button
        variant="primaryDark"
        testID="game25_start"
        onPress={() => rkeNavigation.goTo(NAVIGATION.Game25Game)}
      >
        <Typography font="HeadingXS" color="g100">
          {screen.buttonName || 'Начать игру'}
        </Typography>
      </Button>
    </BottomBar>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  onboarding: {flex: 1, backgroundColor: colors.g100},
  titleBlock: {
    alignItems: 'center',
    gap: spaces[4],
    paddingHorizontal: spaces[6],
    paddingBottom: spaces[8],
    borderBottomLeftRadius: radii.xxl,
    borderBottomRightRadius: radii.xxl,
  },
}))
