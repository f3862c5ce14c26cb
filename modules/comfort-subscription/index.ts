export {ZelkoComfortSubscriptionEntryPointIcon, ZelkoStandardPromoBanner} from './notReady'
