export {ProfileScreen} from './ProfileScreen'
export {useEntireProfileData} from './useEntireProfileData'
