export {gotHelp, type HelpItem, helpIsLoading, helpReducers} from './help'
export {SupportFab} from './SupportFab'
export {getSupportChatUnreadBadge, supportChat} from './supportChat'
