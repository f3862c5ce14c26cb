import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {GREY_CARD, greyBar} from './options'

const Game25MainMenu = lazyScreen(async () => (await import('~/modules/game')).Game25MainMenu)
const Game25Game = lazyScreen(async () => (await import('~/modules/game')).Game25Game)
const Game25Results = lazyScreen(async () => (await import('~/modules/game')).Game25Results)
const Game25Rating = lazyScreen(async () => (await import('~/modules/game')).Game25Rating)

/** Each screen replaces this header by one with its button. */
const gameOptions = (title = '') => ({...greyBar(title), ...GREY_CARD})

export const gameRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.Game25MainMenu} component={Game25MainMenu} options={gameOptions()} />
    <Stack.Screen name={NAVIGATION.Game25Game} component={Game25Game} options={gameOptions('Игра 25')} />
    <Stack.Screen
      name={NAVIGATION.Game25Results}
      component={Game25Results}
      options={gameOptions('Игра 25')}
    />
    <Stack.Screen
      name={NAVIGATION.Game25Rating}
      component={Game25Rating}
      options={gameOptions('Общий рейтинг')}
    />
  </>
)
