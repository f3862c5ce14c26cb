import {StyleSheet} from 'react-native'
import {COLORS} from '../colors/COLORS'
import {INDENTS} from './INDENTS'
import {verticalScale} from './scale'
import {Typography} from './Typography'

const heading = {...Typography.title.m.bold, color: COLORS.g500, marginBottom: 10}

export const GlobalStyles = StyleSheet.create({
  flex1: {flex: 1},
  flexMinus1: {flex: -1},
  flexInRow: {flexDirection: 'row'},
  /**
   * For a form that is being sent: it closes with the answer, and what is changed until then would go with it. An iPhone
   * scrolls no content that is set to "none".
   */
  locked: {pointerEvents: 'box-only'},
  centeredContent: {display: 'flex', alignItems: 'center', justifyContent: 'center'},
  card: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'white',
    borderRadius: 12,
    resizeMode: 'cover',
    elevation: 4,
    shadowColor: 'black',
    shadowOffset: {width: 0, height: 0},
    shadowOpacity: 0.1,
    shadowRadius: 4,
    marginHorizontal: 20,
    marginVertical: 10,
    padding: 20,
  },
  hXL: {...heading, ...Typography.title.xl.bold},
  h1: heading,
  h2: heading,
  inputError: {borderBottomWidth: 1, borderBottomColor: COLORS.error500},
  h3: {...Typography.title.s.bold, color: COLORS.g500, marginBottom: verticalScale(20 / 3)},
  h2s: {...Typography.title.s.bold},
  mutedText: {color: COLORS.g500},
  lineThroughText: {textDecorationLine: 'line-through'},
  error: {color: COLORS.error500},
  input: {...Typography.body.m.regular, height: 44, borderBottomWidth: 1, borderBottomColor: COLORS.g300},
  linkText: {color: COLORS.blue500},
  bottomBlock: {
    width: '100%',
    minHeight: 70,
    alignItems: 'center',
    paddingTop: 10,
    paddingHorizontal: 8,
    paddingBottom: INDENTS.BOTTOM_SPACE,
    zIndex: 2,
    elevation: 4,
  },
  wideSeparator: {borderTopWidth: 30, borderTopColor: COLORS.g200},
  boldButtonText: {...Typography.body.l.bold, color: 'white'},
  commonShadow: {
    elevation: 4,
    shadowColor: COLORS.g500,
    shadowOffset: {width: 0, height: 6},
    shadowOpacity: 0.16,
    shadowRadius: 14,
  },
  strongShadow: {
    elevation: 7,
    shadowColor: '#000',
    shadowOffset: {width: 0, height: 6},
    shadowOpacity: 0.06,
    shadowRadius: 4,
  },
})
