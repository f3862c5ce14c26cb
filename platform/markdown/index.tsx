import Renderer from '@ronradtke/react-native-markdown-display'
import {followLink} from '../links/followLink'
import type {Markdown as Contract} from './contract'

/** Phones and browsers alike. */
export const Markdown: Contract = ({children, rules, onLinkPress = followLink}) => {
  const pressLink = (url: string) => {
    onLinkPress(url)
    // Otherwise the library would open the address once more.
    return false
  }
  return (
    <Renderer rules={rules} onLinkPress={pressLink}>
      {children}
    </Renderer>
  )
}
