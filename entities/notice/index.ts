export {Notice} from './Notice'
