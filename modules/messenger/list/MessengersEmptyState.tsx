import {StyleSheet, View} from 'react-native'
import Svg, {Circle, G, Path} from 'react-native-svg'
import {Button, EmptyState, useTheme} from '~/shared/ui/uikit'

interface Props {
  title?: string | null
  description: string
  buttonText?: string
  onPress(): void
}

export function MessengersEmptyState({title, description, buttonText = 'Найти заказ', onPress}: Props) {
  return (
    <View style={styles.container}>
      <EmptyState
        withBackground={false}
        image={<SpeechBubbles />}
        title={title}
        subtitle={description}
        buttons={
          <Button size="s" variant="primaryDark" onPress={onPress}>
            {buttonText}
          </Button>
        }
      />
    </View>
  )
}

function SpeechBubbles() {
  const {colors} = useTheme()
  return (
    <Svg width={128} height={128}>
      <Circle cx={64} cy={64} r={64} fill={colors.g250} />
      <G fill={colors.g100} stroke={colors.g500} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M64 56h28a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8v10L80 88H64a8 8 0 0 1-8-8V64a8 8 0 0 1 8-8z" />
        <Path d="M36 34h38a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8H50L36 81V70a8 8 0 0 1-8-8V42a8 8 0 0 1 8-8z" />
        <Path d="M42 47h26M42 57h16" />
      </G>
    </Svg>
  )
}

const styles = StyleSheet.create({container: {alignItems: 'center', paddingTop: '20%'}})
