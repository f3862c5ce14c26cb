import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {GREY_CARD, greyBar} from './options'

export const gameRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.Game25MainMenu} component={NotReadyScreen} options={GREY_CARD} />
    <Stack.Screen
      name={NAVIGATION.Game25Game}
      component={NotReadyScreen}
      options={{...greyBar('Игра 25'), ...GREY_CARD}}
    />
    <Stack.Screen
      name={NAVIGATION.Game25Results}
      component={NotReadyScreen}
      options={{...greyBar('Игра 25'), ...GREY_CARD}}
    />
    <Stack.Screen
      name={NAVIGATION.Game25Rating}
      component={NotReadyScreen}
      options={{...greyBar('Общий рейтинг'), ...GREY_CARD}}
    />
  </>
)
