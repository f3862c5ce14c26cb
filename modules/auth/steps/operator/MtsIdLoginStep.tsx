/*
 * Shows the operator's login page and, unlike the log-out step, keeps its end above the window's
 * bottom inset.
 */
import {useWindowInsets} from '~/shared/ui/uikit'
import {OperatorPage} from './OperatorPage'
import {useOperatorPage} from './useOperatorPage'

export function MtsIdLoginStep() {
  return <OperatorPage address={useOperatorPage()} bottomInset={useWindowInsets().bottom} />
}
