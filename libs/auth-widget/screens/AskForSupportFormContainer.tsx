/*
 * Shows the host's support form with the data from the failed answer. Where the host has no such
 * form, or the answer no such data, the fatal screen takes its place.
 */
import {useUiElements} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import {FatalContainer} from './FatalContainer'

export function AskForSupportFormContainer() {
  const {AskForSupportForm, Fatal} = useUiElements()
  const {state, eventNotifier, goToStart} = useStrategyInfo()
  const askForSupport = state.answer?.askForSupport

  if (!AskForSupportForm || !askForSupport) {
    // Neither element can be drawn, so the failure names this screen.
    if (!Fatal) throw new Error('AskForSupportFormContainer no Fatal UI')
    return <FatalContainer />
  }

  // Undefined when nobody subscribed to the event, so the form can tell that no chat would open.
  const onChatSupportOpened = eventNotifier.getHandlers('chatSupportOpened')?.length
    ? () => eventNotifier.notify('chatSupportOpened', askForSupport)
    : undefined
  return (
    <AskForSupportForm
      goToStart={goToStart}
      askForSupport={askForSupport}
      onChatSupportOpened={onChatSupportOpened}
    />
  )
}
