import {NAVIGATION} from '@vandro/rke-navigation'
import {ResponsesFaqIcon, TML_STATS_TITLE} from '~/modules/statistics'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {GREY_CARD, greyBar} from './options'

const statistics = () => import('~/modules/statistics')

const StatsScreen = lazyScreen(async () => (await statistics()).ProfileStatsScreenWithErrorBoundary)
const EfficiencyScreen = lazyScreen(async () => (await statistics()).ProfileStatsBidsEfficiencyScreen)
const ResponsesScreen = lazyScreen(async () => (await statistics()).ProfileStatsResponsesScreen)
const TariffScreen = lazyScreen(async () => (await statistics()).ProfileStatsTmlScreen)
const LevelsScreen = lazyScreen(async () => (await statistics()).ProfileStatsTmlLevelsScreen)

const grey = (...bar: Parameters<typeof greyBar>) => ({...GREY_CARD, ...greyBar(...bar)})

export const statisticsRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.ProfileStats} component={StatsScreen} options={grey('Моя статистика')} />
    <Stack.Screen
      name={NAVIGATION.ProfileStatsBidsEfficiency}
      component={EfficiencyScreen}
      options={grey('Эффективность откликов')}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileStatResponses}
      component={ResponsesScreen}
      options={grey('Эффективность откликов', {rightComponent: <ResponsesFaqIcon />})}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileStatsTml}
      component={TariffScreen}
      options={grey(TML_STATS_TITLE)}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileStatsTmlLevels}
      component={LevelsScreen}
      options={grey('Другие уровни')}
    />
  </>
)
