import type {MixedStyleDeclaration, MixedStyleRecord} from '@native-html/render'
import type {ComponentType} from 'react'

/** Draws a server's HTML fragment as the toolkit's own texts and views. It runs no script. A tap on a link opens it. */
export type Html = ComponentType<HtmlProps>

/** The fragment is parsed again whenever one of these is a new object. */
interface HtmlProps {
  html: string
  baseStyle?: MixedStyleDeclaration
  /** By the name of the tag: `{a: {color}}`. */
  tagsStyles?: MixedStyleRecord
  /** The app's own font families. A style that names an unknown family is drawn in the system's. */
  fonts?: string[]
  /** Asked first about a tapped link; true says that the app has dealt with it. */
  onLink?(url: string): boolean
}
