// No screen reaches this: records are edited in the sheet of `OioRecordsList`.
import {BaseNavigationBarFactory, BaseNavigationBarStyles, type ParamsOf} from '@vandro/rke-navigation'
import {View} from 'react-native'
import {GlobalStyles} from '~/shared/ui/uikit-rke/styles/GlobalStyles'
import {Text} from '~/shared/ui/uikit-rke/text/Text'
import type {OioEditableRecord} from '../records/OioRecord'
import {markOf, StatusLine} from './Status'

/**
 * The params are optional, so the header has to work without them: it then gets neither a title
 * nor a right-hand component.
 */
export const oioDetailsOptions = ({route: {params}}: {route: {params?: ParamsOf<'oioDetailsScreen'>}}) => ({
  gestureEnabled: true,
  header: BaseNavigationBarFactory({
    title: params && <Title record={params.record} />,
    titleContainerStyle: BaseNavigationBarStyles.titleContainerShiftedLeft,
    rightComponent: params?.rightComponent,
  }),
})

/**
 * For a new record the params hold the section itself, so the section's title stands here, with no
 * second line for want of a status.
 */
function Title({record}: {record: OioEditableRecord}) {
  // A caption of blanks alone trims to an empty string and draws no status line, so the mark is
  // left out with it.
  const caption = record.status?.captionTitle
  return (
    <View style={GlobalStyles.flex1}>
      <Text header18 numberOfLines={1}>
        {record.title}
      </Text>
      {!!caption?.trim() && <StatusLine text={caption} mark={markOf(record)} />}
    </View>
  )
}
