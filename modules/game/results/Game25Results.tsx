/*
 * Shows the outcome of a finished game from the texts passed as route params, and leads on to a
 * new game or to the menu. Nothing is fetched here for the outcome: each part is drawn only when
 * its text is there, so the screen still renders without params, with an empty bar title and no
 * buttons. The bar's help button sets a local flag, and the rules sheet stays mounted only while
 * that flag is set.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useBool, useMount} from '@vandro/hooks'
import {
  type Destination,
  NAVIGATION,
  navigateReplacing,
  rkeNavigation,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {ScrollView, StyleSheet, View} from 'react-native'
import {BottomBar, Button, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {FigureRow, TimeBlock} from '../blocks'
import {game25CommonStylesheet} from '../game25CommonStylesheet'
import {useGameBar} from '../gameBar'
import {RecordPicture, ResultPicture} from '../pictures'
import {Game25RulesModal} from '../sheets/Game25RulesModal'

export function Game25Results() {
  // The params may be absent altogether; the empty object keeps the destructuring from throwing
  // then.
  const {title, headerText, result, bestResult, goToRatingButtonText, playAgainButtonText} =
    useRkeRoute<'Game25Results'>().params ?? {}
  const common = useStyleSheet(game25CommonStylesheet)
  const navigation = useRkeNavigation()
  const [isHelpOpen, openHelp, closeHelp] = useBool(false)
  useGameBar(title ?? '', 'help', openHelp)
  useMount(() => CommonAnalytics.ScreenVisited({screen_name: 'Game25Results'}))

  // The two are compared as texts, so a time that equals the best one counts as a record. A
  // missing or empty result is no record, even when the best one is missing too.
  const isRecord = !!result && result === bestResult
  const color = isRecord ? 'purple500' : 'g500'

  function playAgain() {
    // A second tap while this screen slides away would lay a second game over the first.
    if (!navigation.isFocused()) return
    // The routes are read at the tap and not while drawing, so the replacement works on the stack
    // as it is then.
    const routes = navigation.getState().routes as Destination[]
    navigateReplacing({name: NAVIGATION.Game25Game}, NAVIGATION.Game25Results, routes)
  }

  return (
    <View style={common.panel}>
      <ScrollView contentContainerStyle={common.content}>
        <View style={styles.picture}>{isRecord ? <RecordPicture /> : <ResultPicture />}</View>
        {!!headerText && (
          <Typography font="HeadingM" style={[common.centred, styles.heading]}>
            {headerText}
          </Typography>
        )}
        {!!result && <TimeBlock title="Ваше время" value={result} color={color} />}
        {!!bestResult && (
          <View style={common.block}>
            <FigureRow title="Лучшее время" value={bestResult} color={color} />
          </View>
        )}
      </ScrollView>
      <BottomBar useDivider={false} style={common.buttons}>
        {!!goToRatingButtonText && (
          // The menu's banner leads on to the rating.
          <Button variant="secondary" onPress={() => rkeNavigation.goTo(NAVIGATION.Game25MainMenu)}>
            {goToRatingButtonText}
          </Button>
        )}
        {!!playAgainButtonText && (
          <Button variant="primaryDark" onPress={playAgain}>
            {playAgainButtonText}
          </Button>
        )}
      </BottomBar>
      {isHelpOpen && <Game25RulesModal onClose={closeHelp} />}
    </View>
  )
}

const styles = StyleSheet.create({picture: {alignItems: 'center'}, heading: {marginBottom: 8}})
