import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {greyBar} from './options'

export const statisticsRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ProfileStats}
      component={NotReadyScreen}
      options={greyBar('Моя статистика')}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileStatsBidsEfficiency}
      component={NotReadyScreen}
      options={greyBar('Эффективность откликов')}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileStatResponses}
      component={NotReadyScreen}
      options={greyBar('Эффективность откликов')}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileStatsTml}
      component={NotReadyScreen}
      options={greyBar('Тариф «Комиссия»')}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileStatsTmlLevels}
      component={NotReadyScreen}
      options={greyBar('Другие уровни')}
    />
  </>
)
