export {useReviewBanner} from './useReviewBanner'
