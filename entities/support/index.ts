export {helpReducers} from './help'
export {getSupportChatUnreadBadge, setSupportChatUnreadCount, supportChat} from './supportChat'
