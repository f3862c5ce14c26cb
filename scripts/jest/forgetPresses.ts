import {noteClosingPress} from '~/shared/ui/uikit/components/Button/secondTap'

// The next test may set the clock back, and its buttons would take a press for the second tap on this one's sheet.
afterEach(() => noteClosingPress(Number.NEGATIVE_INFINITY))
