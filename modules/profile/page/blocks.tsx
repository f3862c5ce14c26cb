/*
 * Holds the simple blocks from which the page's sections are built. They keep no state: texts come
 * in as props, and a press either goes to the caller's onPress or, for the specialist's own text,
 * opens the editor with the whole item.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import type {ProfileItemRecord} from '~/entities/ke-profile-entity'
import {useTheme} from '~/shared/ui/uikit'
import {Box, BoxBrick} from '~/shared/ui/uikit/layout'
import {TextItemPreset} from '~/shared/ui/uikit-rke/presets'

const GENERAL_INFO_HEADER_LOCATOR = 'general_info_header'

const ABOUT_PREVIEW_LENGTH = 100

/** What the specialist tells of themselves. */
export function GeneralInfo(item: ProfileItemRecord) {
  // An empty text counts as missing: the button then offers to add one, and the placeholder takes
  // the text's place without being cut.
  const {title, subtitle, text, placeholder_value} = item
  return (
    <Box title={title}>
      <BoxBrick
        title={subtitle}
        headerTestID={GENERAL_INFO_HEADER_LOCATOR}
        buttonType={text ? 'edit' : 'add'}
        onButtonPress={() => rkeNavigation.goTo(NAVIGATION.ProfileInfoEdit, {item})}
        disableBottomOffset
      >
        {text ? (
          // The row decides only once whether to cut its text, so an edited text gets a new row.
          <TextItemPreset key={text} text={text} collapseAfter={ABOUT_PREVIEW_LENGTH} />
        ) : (
          <TextItemPreset text={placeholder_value ?? ''} />
        )}
      </BoxBrick>
    </Box>
  )
}

interface EntryProps {
  title?: string
  onPress(): void
}

/**
 * The body of the box is the press target, and the placeholder is drawn in a muted colour.
 */
export function BaseItem({title, placeholder = '', onPress}: EntryProps & {placeholder?: string}) {
  const {colors} = useTheme()
  return (
    <Box title={title} onBodyPress={onPress}>
      <TextItemPreset text={placeholder} color={colors.g450} />
    </Box>
  )
}

/**
 * The box and its chevron get the same handler, so a press on either leads to the same place.
 */
export function ProfileStatsMenuItem({title, onPress}: EntryProps) {
  return (
    <Box onBodyPress={onPress}>
      <BoxBrick title={title} buttonType="chevron" onButtonPress={onPress} disableBottomOffset />
    </Box>
  )
}
