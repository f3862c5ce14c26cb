export {helpReducers} from './help'
export {getSupportChatUnreadBadge, supportChat} from './supportChat'
