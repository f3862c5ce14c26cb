import type {StackHeaderProps} from '@react-navigation/stack'
import {NavigationBar} from './NavigationBar'
import type {NavigationBarOptions} from './NavigationBarOptions'

/**
 * Makes a screen's `header` option. The stack calls that as a plain function, and gets a new one whenever the
 * options change: all of them draw the same component, so that a search field in the header keeps its focus.
 */
export const BaseNavigationBarFactory =
  (options: NavigationBarOptions = {}) =>
  (header: StackHeaderProps) => <NavigationBar options={options} header={header} />
