/**
 * Gives no title outside the select mode, whatever the count.
 */
export function getNavigationTitle(isSelecting: boolean, selectedCount: number) {
  if (!isSelecting) return ''
  return selectedCount > 0 ? `${selectedCount} фото` : 'Выберите фото'
}
