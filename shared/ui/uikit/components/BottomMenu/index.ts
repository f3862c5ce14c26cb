export {BottomMenu} from './BottomMenu'
export {MenuItemIcon} from './MenuItemIcon'
