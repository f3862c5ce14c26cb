export {SupportChatScreen} from './chat/SupportChatScreen'
export {HelpScreen} from './help/HelpScreen'
