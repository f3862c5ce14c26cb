export {createSheetPortal, type SheetContentProps} from './createSheetPortal'
export {RouteSheet} from './RouteSheet'
