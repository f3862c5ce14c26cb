export {PremiumSubscriptionAnalytics} from './premium/PremiumSubscriptionAnalytics'
export {PremiumSubsSource} from './premium/PremiumSubsSource'
