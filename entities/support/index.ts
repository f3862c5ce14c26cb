export {gotHelp, helpIsLoading, helpReducers} from './help'
export type {HelpItem} from './mobileMethods'
export {SupportFab} from './SupportFab'
export {getSupportChatUnreadBadge, supportChat} from './supportChat'
