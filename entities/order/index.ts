export {BidType} from './BidType'
export {showHelpModal} from './tariffHelp/showHelpModal'
