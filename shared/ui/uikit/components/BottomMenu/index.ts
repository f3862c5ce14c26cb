export {BottomMenu, type BottomMenuItem, MENU_ITEM_LOCATOR} from './BottomMenu'
export {MenuItemIcon} from './MenuItemIcon'
