/*
 * Reports the click only after the step back has resolved; if that fails, no event is sent.
 */
import type {StrategyController} from '../engine/StrategyController'
import type {EventNotifier} from '../events/widgetEvents'

export async function changePhoneNumber(controller: StrategyController, eventNotifier: EventNotifier) {
  await controller.goBack()
  await eventNotifier.notify('phoneChangeClicked', {})
}
