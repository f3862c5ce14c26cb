/*
 * Sends a finished game to the server and swaps the game's screen for the results. While a request
 * runs unsaved is undefined; after a failure it holds the same game, and both the alert and the
 * caller can send it again with the time and hash it was signed with. Cancelling the alert calls
 * leave.
 */
import {useWriteOnce} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {
  type Destination,
  NAVIGATION,
  navigateReplacing,
  type ParamsOf,
  useGoBackIfCurrent,
  useIsRouteOpen,
  useRkeNavigation,
} from '@vandro/rke-navigation'
import pickBy from 'lodash/pickBy'
import {useState} from 'react'
import {type Game25SaveResultMutationVariables, useGame25SaveResultMutation} from '../game.generated'

type FinishedGame = Game25SaveResultMutationVariables

/** Sends a finished game, and puts the server's verdict in the place of its screen. */
export function useSaveResult() {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const isOpen = useIsRouteOpen()
  const leave = useGoBackIfCurrent()
  const [unsaved, setUnsaved] = useState<FinishedGame>()

  function showResults(params: ParamsOf<'Game25Results'>) {
    // The player may have left while the request ran; the verdict is dropped then and no screen is
    // opened.
    if (!isOpen()) return
    const routes = navigation.getState().routes as Destination[]
    navigateReplacing({name: NAVIGATION.Game25Results, params}, NAVIGATION.Game25Game, routes)
  }

  const [save] = useWriteOnce(async (game: FinishedGame): Promise<void> => {
    setUnsaved(undefined)
    try {
      const {game25SaveResult: verdict} = await useGame25SaveResultMutation.fetcher(game)()
      // Thrown inside the try, so an empty answer takes the same path to a retry as a failed
      // request.
      if (!verdict) throw new Error('The game was answered without a verdict')
      // Null and empty texts are dropped, so the results screen gets just the params that have
      // something to show.
      showResults(pickBy(verdict, text => !!text))
    } catch (error) {
      chooseErrorLogLevel({error}, 'Failed to save the result of a game')
      setUnsaved(game)
      dispatch(showRetryAlert({error, onPressRetry: () => save(game), onPressCancel: leave}))
    }
  })

  return {save, unsaved}
}
