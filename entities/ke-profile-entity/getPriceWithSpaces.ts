const LARGEST_UNGROUPED = 9999

export const getPriceWithSpaces = (price: number) =>
  price > LARGEST_UNGROUPED ? price.toLocaleString('ru-RU') : String(price)
