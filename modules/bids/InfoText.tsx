import {type StyleProp, View, type ViewStyle} from 'react-native'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {orderBidStyleSheet} from './orderBidStyleSheet'

interface Props {
  label?: string
  paragraphs?: string[]
  style?: StyleProp<ViewStyle>
}

export function InfoText({label, paragraphs, style}: Props) {
  const styles = useStyleSheet(orderBidStyleSheet)
  return (
    <View style={style}>
      <Typography font="inherit" style={styles.title}>
        {label}
      </Typography>
      {paragraphs?.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two paragraphs may have one text.
        <Typography key={`${text}${index}`} font="inherit" style={styles.paragraph}>
          {text}
        </Typography>
      ))}
    </View>
  )
}
