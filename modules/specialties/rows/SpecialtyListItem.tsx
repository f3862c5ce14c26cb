import {handleButtonAction} from '@vandro/ke-common/store/handleButtonAction'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION} from '@vandro/rke-navigation'
import {upperFirst} from '@vandro/utils'
import {memo, useState} from 'react'
import {View} from 'react-native'
import {
  generateIdForItem,
  SelectionType,
  type ServicePrice,
  type SpecialtiesButton,
  type SpecialtyNode,
} from '~/entities/specialties'
import {Checkbox, Chip, createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24AlertCircle, Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {CircleCheckboxState, NativeTouchable} from '~/shared/ui/uikit-rke'
import {configureNextSpecialtiesLayoutAnimation} from '../editor/choice'
import {describeService} from '../editor/listStack'
import {SPECIALTY_CHECKBOX_LOCATOR, SPECIALTY_ITEM_LOCATOR} from '../locators'
import {openSpecialtyList} from '../openSpecialtyList'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'
import {HighlightedView} from './HighlightedView'
import {SpecialtyPrice} from './SpecialtyPrice'

const CHECKBOX_SIDE = 24

export interface SpecialtyListItemProps {
  item: SpecialtyNode
  checkboxState: CircleCheckboxState
  selectedChildrenCount: number
  changedPrice?: ServicePrice
  isMainSpecialtyOnTheScreen: boolean
  isSearchedSpecialty: boolean
  /** Changes are pending, so the row doesn't open. */
  blockNavigation: boolean
  onPressEditPrice(specialty: SpecialtyNode): void
  checkSpecialty(id: string): void
  uncheckSpecialty(id: string, isForcedAutoselected: boolean): void
}

export const hasOwnList = (node: SpecialtyNode) => !!node.children || !!node.hasChildren

export const SpecialtyListItem = memo(function SpecialtyListItem(props: SpecialtyListItemProps) {
  const {item, checkboxState, isMainSpecialtyOnTheScreen, blockNavigation} = props
  const styles = useStyleSheet(styleSheet)
  const [isTicked, toggle] = useTick(props)
  const opens = hasOwnList(item) && !isMainSpecialtyOnTheScreen && !blockNavigation
  const {description, button} = item.forbiddenInfo ?? {}

  const content = (
    <View testID={generateIdForItem(item.id)} style={styles.row}>
      <View style={styles.firstLine}>
        <View style={styles.name}>
          {item.selectionType === SelectionType.SELECTION_TYPE_NOT_SELECTABLE ? (
            <Typography font="BodyLSemiBold">{upperFirst(item.title)}</Typography>
          ) : (
            <Checkbox
              testID={SPECIALTY_CHECKBOX_LOCATOR}
              checked={isTicked}
              variant={checkboxState === CircleCheckboxState.SEMISELECTED ? 'secondary' : 'primary'}
              disabled={item.selectionType === SelectionType.SELECTION_TYPE_FORBIDDEN}
              label={upperFirst(item.title)}
              subtitle={description && [description, button?.linkTitle].filter(Boolean).join(' ')}
              onChange={toggle}
            />
          )}
        </View>
        {opens && !!item.isUnconfiguredByPrep && <Icon24AlertCircle color={TOKENS.colors.g500} />}
        {!isMainSpecialtyOnTheScreen && (
          <SpecialtySelectedChildrenCount
            specialty={item}
            blockNavigation={blockNavigation}
            selectedChildrenCount={props.selectedChildrenCount}
          />
        )}
      </View>
      {isTicked && (
        <View style={styles.furtherLine}>
          <SpecialtyPrice
            specialty={item}
            changedPrice={props.changedPrice}
            onPressEdit={props.onPressEditPrice}
          />
        </View>
      )}
      {!!button && (
        <View style={styles.furtherLine}>
          <ForbiddenButton button={button} />
        </View>
      )}
    </View>
  )

  const row = opens ? (
    <NativeTouchable
      iosWithoutFeedback
      testID={SPECIALTY_ITEM_LOCATOR}
      onPress={() => openSpecialtyList(item.id)}
    >
      {content}
    </NativeTouchable>
  ) : (
    content
  )
  return props.isSearchedSpecialty ? <HighlightedView>{row}</HighlightedView> : row
})

/** The tick follows a tap at once; the editor's state, which takes longer to draw, follows a turn later. */
function useTick({item, checkboxState, checkSpecialty, uncheckSpecialty}: SpecialtyListItemProps) {
  const isChosen = checkboxState !== CircleCheckboxState.NOT_SELECTED
  const [tick, setTick] = useState({checkboxState, isSet: isChosen})
  if (tick.checkboxState !== checkboxState) setTick({checkboxState, isSet: isChosen})

  function tellEditor() {
    if (isChosen) {
      uncheckSpecialty(item.id, !!item.isForcedAutoselected)
      SpecialtiesEditorAnalytics.EditModeServiceOff(...describeService(item.id))
    } else {
      checkSpecialty(item.id)
      SpecialtiesEditorAnalytics.EditModeServiceOn(...describeService(item.id))
    }
  }

  function toggle(isSet: boolean) {
    configureNextSpecialtiesLayoutAnimation()
    setTick({checkboxState, isSet})
    setTimeout(tellEditor, 0)
  }

  return [tick.isSet, toggle] as const
}

interface CountProps extends Pick<SpecialtyListItemProps, 'blockNavigation' | 'selectedChildrenCount'> {
  specialty: SpecialtyNode
}

/** Children that are not loaded yet can't be counted: they get the chevron alone. */
function SpecialtySelectedChildrenCount({specialty, blockNavigation, selectedChildrenCount}: CountProps) {
  if (!hasOwnList(specialty)) return null
  return (
    <>
      {!!specialty.children && (
        <Typography font="BodyM" color="g450">
          {`${selectedChildrenCount} из ${specialty.children.length}`}
        </Typography>
      )}
      {!blockNavigation && <Icon24ChevronRight color={TOKENS.colors.g500} />}
    </>
  )
}

function ForbiddenButton({button}: {button: SpecialtiesButton}) {
  const dispatch = useAppDispatch()
  const fromPage = NAVIGATION.SpecialtiesEditorSpecialtyList
  return (
    <Chip size="m" onPress={() => dispatch(handleButtonAction(button, {fromPage}))}>
      {button.title}
    </Chip>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces, grids}}) => ({
  row: {paddingHorizontal: grids.containerHorizontalContent, paddingVertical: spaces[3]},
  firstLine: {flexDirection: 'row', alignItems: 'center', gap: spaces[1]},
  name: {flex: 1},
  furtherLine: {alignItems: 'flex-start', marginTop: spaces[2], marginLeft: CHECKBOX_SIDE + spaces[3]},
}))
