import {useMemo} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  BaseInputContainer,
  getInputParamsBySize,
  TOKENS,
  Typography,
  useModalSheet,
  useScreenBreakpoint,
} from '~/shared/ui/uikit'
import {Icon24ChevronDown} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import {ElementList, type ElementProps, useKeForm} from '../../body/formContext'
import {SELECTOR_LOCATOR, SELECTOR_OPTION_LOCATOR, SELECTOR_PLACEHOLDER_LOCATOR} from '../../locators'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {useField} from '../../state/useField'
import {getValueText} from '../../values/nodes'
import {ErrorShaker, groupFrame, isLaterInGroup} from '../inputs/fieldLook'
import {ElementModal, SheetTitle} from '../sheets/ElementModal'

/** The option that asks for more, in the selector's children. */
const OTHER = 'other'

/** The children go on with the selector's block. */
const childrenInGroup = ({elements, groupParams}: KEFormBaseElement) =>
  elements?.map((child, index) => ({
    ...child,
    groupParams: {
      isGroup: !!groupParams?.isGroup,
      isFirst: false,
      isLast: !!groupParams?.isLast && index === elements.length - 1,
    },
  }))

export function Selector({element}: ElementProps<'Selector'>) {
  const {isSubmitting} = useKeForm()
  const {node, setValue, error} = useField(element)
  const sheet = useModalSheet()
  const children = useMemo(() => childrenInGroup(element), [element])
  const {label, placeholder, options, groupParams} = element
  const code = getValueText(node)
  const hasChildren = code === OTHER && !!children?.length
  const errorColor = error ? 'error500' : undefined
  const size = useScreenBreakpoint() === 's' ? 'small' : 'base'
  const {font} = getInputParamsBySize(size)

  function choose(chosen: string) {
    setValue(chosen)
    sheet.close()
  }

  return (
    <View style={!isLaterInGroup(groupParams) && styles.spaced}>
      <ErrorShaker error={element.error}>
        <BaseInputContainer
          testID={SELECTOR_LOCATOR}
          role="button"
          size={size}
          invalid={!!error}
          disabled={isSubmitting}
          style={[
            styles.box,
            styles[size],
            groupFrame(hasChildren ? {...groupParams, isLast: false} : groupParams),
          ]}
          // `disabled` only dims it.
          onPress={() => isSubmitting || sheet.open()}
        >
          <View style={styles.texts}>
            {!!code && (
              <Typography font="BodyS" color={errorColor ?? 'g450'}>
                {label}
              </Typography>
            )}
            <Typography
              testID={SELECTOR_PLACEHOLDER_LOCATOR}
              font={font}
              color={errorColor ?? (code ? 'g500' : 'g450')}
            >
              {code ? options?.find(option => option.code === code)?.name : placeholder}
            </Typography>
          </View>
          <Icon24ChevronDown color={TOKENS.colors[errorColor ?? 'g500']} />
        </BaseInputContainer>
      </ErrorShaker>
      {hasChildren && <ElementList elements={children} />}

      <ElementModal {...sheet.props} topBarContent={<SheetTitle>{label || placeholder}</SheetTitle>}>
        {options?.map(option => (
          <NativeTouchable
            key={option.code}
            type="flat"
            testID={SELECTOR_OPTION_LOCATOR}
            style={styles.option}
            onPress={() => choose(option.code)}
          >
            <Typography font="BodyL" color="g500">
              {option.name}
            </Typography>
          </NativeTouchable>
        ))}
      </ElementModal>
    </View>
  )
}

const styles = StyleSheet.create({
  spaced: {marginTop: 24},
  box: {flexDirection: 'row', alignItems: 'center'},
  // As high as an input of the same size.
  base: {minHeight: 60, paddingVertical: 8},
  small: {minHeight: 48, paddingVertical: 6},
  texts: {flex: 1},
  option: {paddingVertical: 16, paddingHorizontal: 24},
})
