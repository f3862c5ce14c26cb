export {isDev, isTestEnv} from './buildFlags'
export {bytesToMB, getSizeInBytes} from './bytes'
export {
  areDatesEqualWithoutTime,
  getTwoDatesDifferenceInMs,
  isValidDate,
  isWeeksPassed,
  tomorrow,
} from './calendar'
export {getCDNUrl} from './cdn'
export {MIDDLE_DOT, NBSP} from './characters'
export {getMinutesAndSecondsFromSeconds} from './clockTexts'
export {hexToRgbA, themeColorToHex} from './colors'
export {
  convertDateToInformativeString,
  convertTimestampToInformativeString,
  DATE_VIEW_MODES,
  simpleDate,
} from './dateTexts'
export {compareArray, shallowEqualObjects, shallowMemoizeLast} from './equality'
export {convertBlobToBase64, makeFileName} from './files'
export {checkNonNullable, hasProp, isOfType, keys, nonNullable} from './guards'
export {getJwtTokenObject, type JwtTokenObject, TYPE_JWT} from './jwtToken'
export {KEYCODES, KEYS} from './keyboardKeys'
export {
  isStringsApproximitlyEqual,
  isUpperCase,
  lowerFirst,
  stringsEqualIgnoreCase,
  upperFirst,
  upperSnakeCaseToCamelCase,
} from './letterCase'
export {maskLinkData, maskLinkSecrets} from './linkSecrets'
export {
  createAlphabeticalSortFunction,
  flatten,
  getArrayWithUniqElements,
  inArray,
  mergeArrays,
  subtractArrayFromAnother,
  takeLast,
} from './lists'
export {located} from './located'
export {getMonthRange, shortMonth} from './months'
export {clamp, createLinearInterpolation, createRange, isInteger, normalize} from './numbers'
export {convertNumberBadgeCountToText, prettyNumber} from './numberTexts'
export {isFemale, normalizeElementValue} from './person'
export {
  formatPhone,
  formatPhoneBase,
  isPhoneNumber,
  makePhoneDigitsOnly,
  obscurePhone,
  obscurePhoneBase,
  obscurePhoneWithoutFormatting,
  PHONE_LENGTH,
  startsAsPhoneNumber,
} from './phones'
export {localDayOf, localMidnightOf, type PlainDay, utcDayOf, utcMidnightOf} from './plainDay'
export {plural} from './plural'
export {
  asyncNoop,
  batchedPromise,
  createManageablePromise,
  type ManageablePromise,
  noop,
  sleep,
  waitFor,
} from './promises'
export {
  cropStringIfLong,
  digitsOnly,
  getHashCode,
  getUnicodeTextLength,
  isEmailValid,
  pinOnly,
  removeLastBRFromHTMLText,
  removeLastWordFromString,
  replaceAll,
  replaceNewLinesAndReturns,
  wholeNumberText,
} from './strings'
export {
  MILLISECONDS_IN_DAY,
  MILLISECONDS_IN_HOUR,
  MILLISECONDS_IN_MINUTE,
  MILLISECONDS_IN_SECOND,
  MINUTE_IN_HOUR,
  SECONDS_IN_MINUTE,
} from './timeUnits'
export {formatTypedPhone, readTypedPhone} from './typedPhone'
export {
  appendProtocol,
  appendProtocolToUrl,
  getImageSource,
  getPFileImageSource,
  getUrlWithHTTPSProtocol,
  normalizeUri,
  PICTURE_SCHEME,
  type PictureSource,
  resolveUrlWithoutProtocol,
} from './urls'
export {getWeekdayDeclension} from './weekdays'
