declare module 'react-native-web' {
  /** Makes an element of the page that takes the toolkit's styles. */
  export function unstable_createElement(tag: string, props: object): import('react').ReactElement
}
