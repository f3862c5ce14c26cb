/*
 * Shows one fixed, centred message that something went wrong, whatever the error was.
 */
import {Title} from '../../layout/Title'

export const ErrorFallback = () => <Title text="Что-то пошло не так" center />
