export {getDeviceId} from './getDeviceId'
export {type DeviceDescription, getDeviceInfo} from './getDeviceInfo'
