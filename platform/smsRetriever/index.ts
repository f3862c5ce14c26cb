export {smsRetriever} from './recordingRetriever'
