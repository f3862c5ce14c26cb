/*
 * Stacks a title over a smaller grey description of at most two lines, in a column that takes the
 * free width of its row.
 */
import {View} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {GlobalStyles} from '../../styles/GlobalStyles'
import {STYLED_DESCRIPTION_LOCATOR, STYLED_TITLE_LOCATOR} from './locators'
import {presetStyles} from './presetStyles'

export interface TextInfoProps {
  title: string
  description?: string | null
}

/**
 * The title keeps to one line unless `disableTitleCollapsing` lifts the limit. The description
 * element is rendered even for null, with its top margin, so a missing description does not remove
 * it from the column.
 */
export function TextInfo({
  title,
  description,
  disableTitleCollapsing,
}: TextInfoProps & {disableTitleCollapsing?: boolean}) {
  const {spaces} = useTheme()
  return (
    <View style={[presetStyles.column, GlobalStyles.flex1]}>
      <Typography
        font="BodyM"
        numberOfLines={disableTitleCollapsing ? undefined : 1}
        testID={STYLED_TITLE_LOCATOR}
      >
        {title}
      </Typography>
      <Typography
        font="BodyS"
        color="g450"
        numberOfLines={2}
        style={{marginTop: spaces[1]}}
        testID={STYLED_DESCRIPTION_LOCATOR}
      >
        {description}
      </Typography>
    </View>
  )
}
