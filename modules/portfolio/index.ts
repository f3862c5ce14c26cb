export {portfolio} from './portfolio'
