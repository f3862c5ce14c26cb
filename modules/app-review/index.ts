export {appReviewReducers} from './appReview'
export {useReviewBanner} from './useReviewBanner'
