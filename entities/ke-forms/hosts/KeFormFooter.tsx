/*
 * Draws the bar under a form: the step's sticky elements, then its back and forward buttons. What
 * it shows comes from the form's context, and presses go back through `handleAction`. Before there
 * is a step, at most the divider is left in the bar.
 */
import {View} from 'react-native'
import {BottomBar, Button, createStyleSheet, Divider, useStyleSheet} from '~/shared/ui/uikit'
import {ElementList, useKeForm} from '../body/formContext'
import {KEFORM_SUBMIT_BUTTON_LOCATOR} from '../locators'
import {SUBMIT_ACTION} from '../protocol/formRecords'

export function KeFormFooter() {
  const styles = useStyleSheet(styleSheet)
  const {data, stepKey, isPage, isSubmitting, isClusterLoading, handleAction} = useKeForm()
  const {stickyElements, navigation} = data?.step ?? {}
  const {back, forward} = navigation ?? {}
  // Both buttons are blocked while either kind of work runs, but the loader appears just on the
  // one it belongs to.
  const button = {style: styles.button, disabled: isSubmitting || isClusterLoading}

  // The sticky elements are mounted anew for each step, and the suffix keeps the two sibling keys
  // apart. A forward button without an action submits; a back button without one does nothing.
  return (
    <BottomBar style={styles.bar}>
      {!!stickyElements?.length && (
        <View key={stepKey} style={styles.box}>
          <ElementList elements={stickyElements} />
        </View>
      )}
      {!isPage && <Divider />}
      {!!(back || forward) && (
        // New buttons for each step: a second tap on the old ones would send the next step unseen.
        <View key={`${stepKey}/navigation`} style={[styles.box, styles.row]}>
          {back && (
            <Button
              {...button}
              variant="secondary"
              loading={isClusterLoading}
              onPress={() => back.action && handleAction(back.action)}
            >
              {back.label}
            </Button>
          )}
          {forward && (
            <Button
              {...button}
              testID={KEFORM_SUBMIT_BUTTON_LOCATOR}
              variant={isSubmitting ? 'secondary' : 'primaryDark'}
              loading={isSubmitting}
              onPress={() => handleAction(forward.action ?? SUBMIT_ACTION)}
            >
              {forward.label}
            </Button>
          )}
        </View>
      )}
    </BottomBar>
  )
}

/**
 * The bar's own padding is zero so that the divider can span its full width; the boxes bring
 * theirs.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  bar: {paddingTop: 0, paddingHorizontal: 0, paddingBottom: 0, backgroundColor: colors.g100},
  box: {paddingVertical: spaces[4], paddingHorizontal: spaces[5]},
  row: {flexDirection: 'row', gap: spaces[3]},
  button: {flex: 1},
}))
