export {ReadAllMessages} from './list/ReadAllMessages'
export {MessengersScreen} from './MessengersScreen'
