/*
 * Draws a text row that can start shortened, with a button that opens the rest and no way to fold
 * it again.
 */
import {useState} from 'react'
import {Text} from 'react-native'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {NativeTouchable} from '../touchables/NativeTouchable'
import {OptionalTouchable} from '../touchables/OptionalTouchable'
import {TEXT_ITEM_PRESET_LOCATOR} from './frame/locators'
import {presetStyles} from './frame/presetStyles'

interface Props {
  text: string
  /**
   * Applies to the text only; the button that opens it keeps its own grey.
   */
  color?: string
  /** In characters. Whether the row starts collapsed is decided once, by its first text. */
  collapseAfter?: number
  onPress?: () => void
}

/**
 * With a limit of 13, "Учу жизни, после курса" is first sliced to "Учу жизни, по", then loses ",
 * по" and gains an ellipsis.
 */
export function TextItemPreset({text, color = TOKENS.colors.g500, collapseAfter, onPress}: Props) {
  // A length equal to the limit stays open, and a limit of 0 or none never collapses. A new `key`
  // is needed to judge another text afresh.
  const [isCollapsed, setCollapsed] = useState(collapseAfter ? text.length > collapseAfter : false)
  return (
    <OptionalTouchable
      style={presetStyles.withoutPicture}
      testID={TEXT_ITEM_PRESET_LOCATOR}
      onPress={onPress}
    >
      <Text style={[presetStyles.title, {color}]}>
        {isCollapsed ? beginningOf(text, collapseAfter) : text}
      </Text>
      {isCollapsed && (
        <NativeTouchable onPress={() => setCollapsed(false)}>
          <Text style={[presetStyles.title, {color: TOKENS.colors.g450}]}>Смотреть всё</Text>
        </NativeTouchable>
      )}
    </OptionalTouchable>
  )
}

/** Ends with a whole word. */
const beginningOf = (text: string, limit?: number) =>
  `${text.slice(0, limit).replace(/[^\p{L}\d]*\s\S*$/u, '')}…`
