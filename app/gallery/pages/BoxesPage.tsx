import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Box, BoxBrick, Collapser, ScreenRoot} from '~/shared/ui/uikit/layout'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'

export default function BoxesPage() {
  const [isOn, setIsOn] = useState(true)
  const toggle = () => setIsOn(!isOn)
  return (
    <ScreenRoot withSafeArea style={styles.screen}>
      <Box title="Услуги" unit="12" onTitlePress={toggle}>
        <BoxBrick
          title="Математика"
          description="Школьники и студенты"
          buttonType="edit"
          onButtonPress={toggle}
          footer={<Collapser onPress={toggle} />}
        >
          <Typography style={styles.content}>Подготовка к экзаменам</Typography>
        </BoxBrick>
        <BoxBrick title="Образование" buttonType="add" onButtonPress={toggle} />
        <BoxBrick title="Районы выезда" buttonType="chevron" onButtonPress={toggle} />
        <BoxBrick
          title="Работаю дистанционно"
          buttonType="toggle"
          toggleValue={isOn}
          onButtonPress={toggle}
          disableBottomOffset
        />
      </Box>
    </ScreenRoot>
  )
}

const styles = StyleSheet.create({
  screen: {backgroundColor: TOKENS.colors.backgroundSecondary},
  content: {paddingLeft: 8},
})
