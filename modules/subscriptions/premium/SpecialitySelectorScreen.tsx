/*
 * Lists the specialities in up to three groups: those already active, those that can be added and
 * those that can't be now. The data and the ticks both come from the shared premium state, and a
 * tap on a checkbox writes straight back to it. The button at the bottom therefore has nothing to
 * save or send: it only goes back.
 */
import {useGoBackIfCurrent} from '@vandro/rke-navigation'
import {ScrollView, View} from 'react-native'
import {
  BottomBar,
  Button,
  Checkbox,
  createStyleSheet,
  Divider,
  TOKENS,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24Check, Icon24RubCircleSolid} from '~/shared/ui/uikit/icons'
import {Row} from '../pageParts'
import {type PremiumSubscriptionScreenData, usePremiumSubscriptionsState} from './premiumState'

const {colors} = TOKENS

/**
 * Missing data gives three empty groups rather than an error. Active specialities get a plain
 * check icon in place of a checkbox, so they can't be toggled.
 */
const getSpecialityGroups = (data?: PremiumSubscriptionScreenData | null) => [
  {
    title: 'Уже подключено',
    disabled: true,
    hide_checkbox: true,
    specialities: data?.activeSpecialities ?? [],
  },
  {title: 'Можно добавить', disabled: false, specialities: data?.availableSpecialities ?? []},
  {title: 'Сейчас недоступно', disabled: true, specialities: data?.unavailableSpecialities ?? []},
]

/** A tick counts at once, on the premium screen below too. */
export function SpecialitySelectorScreen() {
  const styles = useStyleSheet(styleSheet)
  // toggleSpecId adds an absent id and removes a present one: with 3 and 7 ticked, a tap on 7
  // leaves 3, and a tap on 9 gives 3, 7 and 9.
  const {screenData, selectedSpecIds, toggleSpecId} = usePremiumSubscriptionsState()
  // Empty groups are dropped with their headings: 2 active, 0 available and 3 unavailable
  // specialities give two groups.
  const groups = getSpecialityGroups(screenData).filter(({specialities}) => specialities.length > 0)
  // useGoBackIfCurrent is a hook called inside this JSX, so an early return above it, or a
  // condition around the button, would break the order of hooks.
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {!!screenData?.pricePerSpecialityText && (
          <Row style={styles.tip}>
            <Icon24RubCircleSolid color={colors.g400} />
            <Typography font="BodyMCompact" style={styles.wide}>
              {screenData.pricePerSpecialityText}
            </Typography>
          </Row>
        )}
        {groups.map(({title, disabled, hide_checkbox, specialities}) => (
          <View key={title} style={styles.group}>
            <Divider textPosition="left" font="BodyS">
              {title}
            </Divider>
            {specialities.map(({id, title, price}) => (
              <Row key={id}>
                <View style={styles.wide}>
                  <Typography font="BodyL">{title}</Typography>
                  {!!price && (
                    <Typography font="BodyS" color="g450">
                      {price}
                    </Typography>
                  )}
                </View>
                {hide_checkbox ? (
                  <Icon24Check color={colors.success500} />
                ) : (
                  <Checkbox
                    testID={`speciality_checkbox_${id}`}
                    variant="primary"
                    checked={selectedSpecIds.includes(id)}
                    disabled={disabled}
                    onChange={() => toggleSpecId(id)}
                  />
                )}
              </Row>
            ))}
          </View>
        ))}
      </ScrollView>
      <BottomBar>
        <Button variant="primaryDark" onPress={useGoBackIfCurrent()}>
          Применить
        </Button>
      </BottomBar>
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  page: {gap: spaces[6], padding: spaces[6]},
  tip: {padding: spaces[4], borderRadius: radii.m, backgroundColor: colors.g200},
  group: {gap: spaces[4]},
  wide: {flex: 1},
}))
