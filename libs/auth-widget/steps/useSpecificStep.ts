// No screen reaches this: `StepSwitcher` hands each step to its own component.
import type {Step, StepKind, StepOf, StrategyState} from '../types'

const isOfKind = <Kind extends StepKind>(step: Step, kind: Kind): step is StepOf<Kind> =>
  step.__typename === kind

/** The step that is shown, if it is of this kind. */
export const useSpecificStep = <Kind extends StepKind>(kind: Kind, {showType, step}: StrategyState) =>
  showType === 'step' && step && isOfKind(step, kind) ? step : undefined
