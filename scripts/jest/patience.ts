import {configure} from '@testing-library/dom'

// A test that passes waits no longer for it, also on a busy machine.
configure({asyncUtilTimeout: 60_000})
