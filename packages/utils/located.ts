import {isTestEnv} from './buildFlags'

/**
 * Tests on a phone find a view by its label. In a released build that belongs to the screen reader, which reads out
 * `label`, or else what the view shows.
 */
export const located = (testID: string | undefined, label?: string) => ({
  testID,
  accessibilityLabel: isTestEnv ? testID : label,
})
