export {getAuthorizedUrl} from './getAuthorizedUrl'
export {WebViewScreen} from './WebViewScreen'
