/*
 * Joins the server's text fragments into one paragraph in which those with a url can be pressed. A
 * press is reported before the page opens.
 */
import type {KeProfileStatsTextWithLink} from '@vandro/network/schema.generated'
import {openUrl} from '@vandro/rke-navigation'
import {StyleSheet, Text} from 'react-native'
import {Typography, type TypographyProps} from '~/shared/ui/uikit'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {ProfileStatsAnalytics} from '../statisticsAnalytics'
import {descriptionTextTransformer} from './tariffTexts'

/** One paragraph of the server's fragments. */
export function TextWithLinks({
  fragments,
  ...props
}: TypographyProps & {fragments: KeProfileStatsTextWithLink[]}) {
  // The props come after the font, so a caller can replace it.
  return (
    <Typography font="BodyMCompact" {...props}>
      {fragments.map((fragment, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two fragments may have one text.
        <TextPiece key={place} {...fragment} />
      ))}
    </Typography>
  )
}

function TextPiece({text, url, title}: KeProfileStatsTextWithLink) {
  const shown = descriptionTextTransformer(text)
  // A missing or empty url makes plain text, without the link's role, colour or press.
  if (!url) return <Text>{shown}</Text>

  const open = () => {
    ProfileStatsAnalytics.ProfileStatsLinkClick()
    // An empty or null title is passed as undefined.
    void openUrl(url, title || undefined, false)
  }
  return (
    <Text role="link" style={styles.link} onPress={open}>
      {shown}
    </Text>
  )
}

const styles = StyleSheet.create({link: {color: Tokens.color.blue500}})
