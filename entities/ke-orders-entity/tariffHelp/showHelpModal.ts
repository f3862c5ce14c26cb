import {createAttempts} from '@vandro/ke-common/account/accountState'
import {tellOfFailedLoad} from '@vandro/ke-common/loading/checkNetworkConnection'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {logger} from '@vandro/ke-logger'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {getDefaultStore} from 'jotai'
import {helpModalAtom, setHelpModalLoadingAtom, setHelpModalObjectAtom} from './helpModalAtoms'
import {type TariffHelpType, TariffsService} from './tariffs'

const helpLoads = createAttempts()

/** A thunk that opens the sheet at once, on its skeleton, and loads its text. A failure is told, and leaves the skeleton. */
export const showHelpModal = (type: TariffHelpType, orderId: string) => async () => {
  const atoms = getDefaultStore()
  const load = helpLoads.begin()
  atoms.set(helpModalAtom, {isVisible: true, isLoading: true, tariffHelp: null})
  try {
    const help = await loadPatiently(() => TariffsService.fetchTariffShutter({orderId, type}))
    if (load.isCurrent()) atoms.set(setHelpModalObjectAtom, help)
  } catch (error) {
    logger.error({msgData: {error}}, 'showHelpModal error')
    const isAwaited = load.isCurrent() && atoms.get(helpModalAtom).isVisible
    if (isAwaited && !isEndOfSession(error))
      tellOfFailedLoad('Не удалось загрузить справку. Попробуйте ещё раз')
  }
  if (load.isCurrent()) atoms.set(setHelpModalLoadingAtom, false)
}
