import {NAVIGATION, type RouteName} from '@vandro/rke-navigation/NAVIGATION'

let firstStack: RouteName | null = NAVIGATION.AuthStack

export function setInitialNavigationScreen(name: RouteName | null) {
  firstStack = name
}

/** What the splash gives way to. Null when the start-up navigates by itself. */
export const getInitialNavigationScreen = () => firstStack
