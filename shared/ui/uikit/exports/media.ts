export {AttachFiles, type AttachFilesProps} from '../components/AttachFiles/AttachFiles'
export {Avatar, type AvatarProps} from '../components/Avatar/Avatar'
export {type AvatarSize, CircleDiameterBySize} from '../components/Avatar/avatarSizes'
