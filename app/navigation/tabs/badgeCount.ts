/** The number that a badge's text begins with: "9+" is 9, no text is 0. */
export const badgeCount = (text: string) => Number.parseInt(text, 10) || 0
