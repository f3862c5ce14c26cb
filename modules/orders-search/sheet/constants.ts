/** Of the search field that a list of orders has above it, and of the filter button beside it. */
export const FULLTEXT_SEARCH_HEIGHT = 52

export const FULLTEXT_SEARCH_EDIT_MODE_PLACEHOLDER_V2 = 'Какой заказ ищете?'

export const FULLTEXT_EDIT_MODE_TEST_ID = 'fulltext_edit_field'
