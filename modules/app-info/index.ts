export {AppInfoScreen} from './AppInfoScreen'
export {CodepushDownloadedAlert} from './CodepushDownloadedAlert'
export {INTERCOM_FAQ_LINK} from './links'
