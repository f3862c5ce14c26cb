export {createSheetPortal, type SheetContentProps} from './createSheetPortal'
export {lazyPortal} from './lazyPortal'
export {RouteSheet} from './RouteSheet'
export {TitledSheetBody} from './TitledSheetBody'
