// Others come in through `withPushSender`, which keeps this folder out of the first script.
export {pushAddTag, pushDeviceUpdate} from './mutations'
export {initPushSender} from './trackingQueue'
export {pushSenderRead, trackPushDelivered} from './trackPush'
