import {LogTags, logger} from '@vandro/ke-logger'
import type {ViewStyle} from 'react-native'
import {GlobalStyles, NativeTouchable} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import type {NativeTouchableProps} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

export enum ButtonSize {
  Small = 0,
  Medium = 1,
  ExtraSmall = 2,
}

const circle = (side: number) => ({width: side, height: side, borderRadius: side / 2})
const shadow = (drop: number) => ({boxShadow: `0 ${drop}px ${drop * 3}px ${Tokens.color.blackAlpha24}`})

const SIZES = {
  [ButtonSize.Small]: circle(32),
  [ButtonSize.Medium]: circle(40),
  [ButtonSize.ExtraSmall]: circle(24),
}
const SHADOWS = {
  [ButtonSize.Small]: shadow(2),
  [ButtonSize.Medium]: shadow(4),
  [ButtonSize.ExtraSmall]: shadow(1),
}

/** A size that the table lacks is logged, and the button drawn without that part of its look. */
function lookUp(table: Partial<Record<ButtonSize, ViewStyle>>, size: ButtonSize, lookup: string) {
  if (!table[size]) {
    logger.warn(
      {msgData: {size}},
      `${LogTags.DesignSystem} Rke. CircleButton. ${lookup}. Size is not allowed.`,
    )
  }
  return table[size]
}

export function CircleButton({
  size = ButtonSize.Medium,
  style,
  ...rest
}: NativeTouchableProps & {size?: ButtonSize}) {
  const look = [lookUp(SIZES, size, 'getSize'), lookUp(SHADOWS, size, 'getShadow')]
  return (
    <NativeTouchable
      {...rest}
      style={[GlobalStyles.centeredContent, {backgroundColor: Tokens.color.g100}, look, style]}
    />
  )
}
