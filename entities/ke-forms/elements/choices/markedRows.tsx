import {type PropsWithChildren, type ReactNode, useEffect, useRef} from 'react'
import {StyleSheet, type TextInput, View} from 'react-native'
import {textField} from '~/platform/textField'
import {Checkbox, Radio, Switcher, Typography} from '~/shared/ui/uikit'
import {ChildElement, ElementList, type ElementProps, useKeForm} from '../../body/formContext'
import {useField} from '../../state/useField'
import {getElementKey} from '../../values/elementTree'
import {isTicked} from '../../values/nodes'
import {Input} from '../inputs/Input'

const LOOK = {variant: 'primary', labelPosition: 'start'} as const

/** A mark with its label, or with the item's own elements beside it. */
function Row({content, testID, children}: PropsWithChildren<{content: ReactNode; testID?: string}>) {
  return (
    <View testID={testID} style={styles.row}>
      {!!content && <View style={styles.content}>{content}</View>}
      {children}
    </View>
  )
}

/** A box or a tile that a tap ticks and clears, but not while the step is being sent. */
export function useTick(element: ElementProps['element']) {
  const {isSubmitting} = useKeForm()
  const {node, setValue} = useField(element)
  const checked = isTicked(node)
  return {
    checked,
    disabled: isSubmitting,
    onChange: () => void (isSubmitting || setValue(!checked, 'BOOLEAN')),
  }
}

export function CheckboxGroup({element}: ElementProps) {
  return element.elements?.map((item, index) => (
    <CheckboxItem key={getElementKey(item, index)} element={item} />
  ))
}

function CheckboxItem({element}: ElementProps) {
  const tick = useTick(element)
  const content = !!element.elements?.length && (
    <ElementList elements={element.elements} withMargin={false} onPress={tick.onChange} />
  )
  return (
    <Row testID="checkboxItemContainer" content={content}>
      <Checkbox {...LOOK} {...tick} label={element.label} fullWidth={!content} />
    </Row>
  )
}

export function RadioGroup({element}: ElementProps) {
  const {isSubmitting} = useKeForm()
  const {node, setValue} = useField(element)
  return element.elements?.map((item, index) => (
    <RadioCheckItem
      key={getElementKey(item, index)}
      element={item}
      isChosen={!!item.id && item.id === node?.value?.s}
      disabled={isSubmitting}
      select={() => void (isSubmitting || setValue(item.id ?? '', 'STRING'))}
    />
  ))
}

interface RadioCheckItemProps extends ElementProps {
  isChosen: boolean
  disabled: boolean
  select(): void
}

/** The focus follows the choice, and the choice the focus. */
function RadioCheckItem({element: {label, elements}, isChosen, disabled, select}: RadioCheckItemProps) {
  const input = useRef<TextInput>(null)
  useEffect(() => {
    if (isChosen) textField.focus(input.current)
    else input.current?.blur()
  }, [isChosen])

  const content =
    !!elements?.length &&
    elements.map((child, index) =>
      child.type === 'Input' ? (
        <Input
          key={getElementKey(child, index)}
          element={child}
          hasSpaceAbove={false}
          inputRef={input}
          onFocus={select}
        />
      ) : (
        <ChildElement key={getElementKey(child, index)} element={child} withMargin={false} onPress={select} />
      ),
    )

  return (
    <Row content={content}>
      <Radio
        {...LOOK}
        label={label}
        fullWidth={!content}
        checked={isChosen}
        disabled={disabled}
        onChange={select}
      />
    </Row>
  )
}

export function Toggle({element, conditionForHiding}: ElementProps<'Toggle'>) {
  const {step, isSubmitting} = useKeForm()
  const {node, setValue} = useField(element)
  const checked = isTicked(node)

  function toggle() {
    step.updateElementVisibility(conditionForHiding, element.id, !checked)
    setValue(!checked, 'BOOLEAN')
  }

  const content = !!element.elements?.length && (
    <ElementList elements={element.elements} withMargin={false} onPress={toggle} />
  )
  const labelRow = !content && {
    fullWidth: true,
    label: element.label,
    subtitle: !!element.description && (
      <Typography font="BodyM" color="g400">
        {element.description}
      </Typography>
    ),
  }
  return (
    <Row content={content}>
      <Switcher {...LOOK} {...labelRow} checked={checked} disabled={isSubmitting} onChange={toggle} />
    </Row>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12},
  content: {flex: 1},
})
