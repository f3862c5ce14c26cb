import {defaultSystemFonts, type RenderersProps, RenderHTML} from '@native-html/render'
import {useMemo} from 'react'
import {useWindowDimensions} from 'react-native'
import {followLink} from '../links/followLink'
import type {Html as Contract} from './contract'

/** Phones and browsers alike. */
export const Html: Contract = ({html, fonts, onLink, ...styles}) => {
  const {width} = useWindowDimensions()
  const source = useMemo(() => ({html}), [html])
  const systemFonts = useMemo(() => [...(fonts ?? []), ...defaultSystemFonts], [fonts])
  const links = useMemo<Partial<RenderersProps>>(
    () => ({a: {onPress: (_event, address) => followLink(address, onLink)}}),
    [onLink],
  )
  return (
    <RenderHTML
      {...styles}
      source={source}
      contentWidth={width}
      systemFonts={systemFonts}
      renderersProps={links}
    />
  )
}
