import 'react-native-gesture-handler'
import {registerRootComponent} from 'expo'
import {LogBox} from 'react-native'
import {AppWithCodePush} from './AppWithCodePush'
import {startUp} from './startup'

LogBox.ignoreAllLogs()
startUp()
registerRootComponent(AppWithCodePush)
