import type {MobileIdStepProps} from '~/libs/auth-widget'
import {MobileIdStepContent} from './MobileIdStepContent'

export const MobileIdStep = (props: MobileIdStepProps) => <MobileIdStepContent {...props} />
