import {useEffect} from 'react'
import {useStrategyInfo} from '~/libs/auth-widget'
import {OperatorPage} from './OperatorPage'
import {useOperatorPage} from './useOperatorPage'

export function MtsIdLogoutStep() {
  const {controller} = useStrategyInfo()
  const address = useOperatorPage()

  // The step's container polls only after a window of its own has closed, and a phone has none.
  useEffect(() => {
    if (address) void controller.waitForStepSubmit()
  }, [address, controller])

  return <OperatorPage address={address} />
}
