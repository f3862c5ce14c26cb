/**
 * Makes a component's name from a size and an icon's name by raising the first letter only: 24 and
 * `xClose` give `Icon24XClose`.
 */
export const sizedIconName = (size: number, name: string) =>
  `Icon${size}${name.charAt(0).toUpperCase()}${name.slice(1)}`
