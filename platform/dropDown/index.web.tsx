import type {CSSProperties} from 'react'
import {View} from 'react-native'
import type {DropDown as Contract} from './contract'

const unseen: CSSProperties = {position: 'absolute', inset: 0, width: '100%', height: '100%', opacity: 0}

/** The browser's own field lies unseen over the children and opens its list at a tap. */
export const DropDown: Contract = ({options, selected, onChange, testID, children}) => (
  <View>
    {children}
    <select
      data-testid={testID}
      style={unseen}
      value={selected}
      onChange={event => onChange(event.target.value)}
    >
      {/* Without it the browser takes the first option for the chosen one, and reports no choice of it. */}
      {!options.some(({value}) => value === selected) && <option hidden value={selected} />}
      {options.map(({label, value}) => (
        <option key={value} value={value}>
          {label}
        </option>
      ))}
    </select>
  </View>
)
