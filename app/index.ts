import {registerRootComponent} from 'expo'
import {App} from './App'
import {startUp} from './startup'

startUp()
registerRootComponent(App)
