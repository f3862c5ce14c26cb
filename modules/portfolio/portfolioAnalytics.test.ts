/*
 * Checks how the editor's analytics tell new photos from stored ones.
 */
import {convertPhotosDataToPhotoEditingAnalytics} from './portfolioAnalytics'

// A missing id and 0 both mean new photos, while -2 counts as stored, and then the photo count has
// no effect.
test.each([
  [undefined, 3, [0, 'portfolio_loading', 'multi']],
  [0, undefined, [0, 'portfolio_loading', 'single']],
  [512, 1, [512, 'portfolio_editing', '']],
  [-2, 3, [-2, 'portfolio_editing', '']],
])('the editor of photo %s among %s', (id, count, [pfile_id, from_page, portfolio_loading_type]) => {
  expect(convertPhotosDataToPhotoEditingAnalytics(id, count)).toEqual({
    pfile_id,
    from_page,
    portfolio_loading_type,
  })
})
