export {AdFoxBanner} from './AdFoxBanner'
