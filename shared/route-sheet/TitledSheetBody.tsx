import type {PropsWithChildren, ReactNode} from 'react'
import {View} from 'react-native'
import {BottomBar, Typography} from '../ui/uikit'
import {ScrollingSheetBody, useSheetHeightLimits} from '../ui/uikit-rke'

interface Props extends PropsWithChildren {
  title?: string | null
  description?: string | null
  /** They stay in place while the content scrolls. */
  buttons?: ReactNode
}

/** What a sheet of the type "contentHeight" holds when it asks one question. */
export function TitledSheetBody({title, description, buttons, children}: Props) {
  const {minHeight} = useSheetHeightLimits()
  const footer = !!buttons && <BottomBar useDivider={false}>{buttons}</BottomBar>
  return (
    <View style={{minHeight, flexShrink: 1}}>
      <ScrollingSheetBody footer={footer}>
        {!!title && <Typography font="HeadingM">{title}</Typography>}
        {!!description && (
          <Typography font="BodyL" color="textSecondary">
            {description}
          </Typography>
        )}
        {children}
      </ScrollingSheetBody>
    </View>
  )
}
