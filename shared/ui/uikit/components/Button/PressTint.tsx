import {useEffect, useState} from 'react'
import type {ColorName} from '../../tokens/colors'
import {FeedbackBackdrop} from './FeedbackBackdrop'
import {useFeedbackAnimation} from './useFeedbackAnimation'

interface PressTintProps {
  color: ColorName
  isPressed: boolean
}

/** An animated layer costs more than the rest of a button, and most buttons of a list are never touched. */
export function PressTint({color, isPressed}: PressTintProps) {
  const [wasPressed, setWasPressed] = useState(false)
  if (isPressed && !wasPressed) setWasPressed(true)
  return wasPressed ? <AnimatedTint color={color} isPressed={isPressed} /> : null
}

function AnimatedTint({color, isPressed}: PressTintProps) {
  const {animate, opacityAnimatedStyle} = useFeedbackAnimation()
  useEffect(() => animate(isPressed), [animate, isPressed])
  return <FeedbackBackdrop testID="uiButtonBackdrop" color={color} style={opacityAnimatedStyle} />
}
