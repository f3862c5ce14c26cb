/*
 * Hands the widget's props unchanged to PinStepContent, which does the work.
 */
import type {PinStepProps} from '~/libs/auth-widget'
import {PinStepContent} from './PinStepContent'

export const PinStep = (props: PinStepProps) => <PinStepContent {...props} />
