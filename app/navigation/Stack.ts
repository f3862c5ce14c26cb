import {createStackNavigator} from '@react-navigation/stack'
import type {ParamList} from '@vandro/rke-navigation'

/** Holds no state: every stack is drawn with it, so that one route can be listed in several. */
export const Stack = createStackNavigator<ParamList>()
