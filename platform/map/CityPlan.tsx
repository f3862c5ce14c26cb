/*
 * Draws the streets and place names under the markers as one SVG. The plan is fetched once and
 * shared by the maps on the page; its points are then placed relative to the `Surface` point at
 * the current zoom, as the markers are, so the two stay aligned.
 */
import {memo, useContext, useEffect, useState} from 'react'
import type {Plan} from './contract'
import {toWorld} from './mercator'
import {Surface} from './surface'

const NO_PLAN: Plan = {shapes: [], places: []}

/**
 * Holds the promise and not the plan, so maps that open while it loads share one request.
 */
let request: Promise<Plan> | undefined

/** Without a plan the markers lie on blank paper, and the next map asks again. */
function loadPlan() {
  request ??= fetch('/map/plan.json')
    .then((answer): Promise<Plan> => answer.json())
    .catch(() => {
      // Cleared so that the next call fetches again; a kept promise would leave later maps blank
      // for good.
      request = undefined
      return NO_PLAN
    })
  return request
}

/** What lies under the markers in a browser, which has no map service: the plan of the page's own server. */
export const CityPlan = memo(function CityPlan() {
  // The component takes no props, so after `memo` it is drawn again when this context changes or
  // the plan arrives.
  const {point: origin, zoom} = useContext(Surface)
  const [{shapes, places}, setPlan] = useState(NO_PLAN)
  useEffect(() => void loadPlan().then(setPlan), [])

  const start = toWorld(origin, zoom)
  function placeOf([lat, lon]: Plan['places'][number]['point']) {
    const {x, y} = toWorld({lat, lon}, zoom)
    return {x: x - start.x, y: y - start.y}
  }
  // Lines grow by 1.4 with each zoom level from 1 at zoom 11: zoom 13 gives 1.96, zoom 8 is held
  // at 0.4 and zoom 16 at 4.
  const thickness = Math.min(Math.max(1.4 ** (zoom - 11), 0.4), 4)

  // The origin of the drawing is the `Surface` point, so coordinates may be negative. They show
  // because overflow is visible, and taps pass through to what lies beneath.
  return (
    <svg
      aria-hidden
      width={1}
      height={1}
      style={{position: 'absolute', overflow: 'visible', pointerEvents: 'none'}}
    >
      {shapes.map(
        ({points, fill = 'none', stroke, width = 1, fromZoom = 0}, index) =>
          zoom >= fromZoom && (
            <polyline
              // biome-ignore lint/suspicious/noArrayIndexKey: the plan never changes.
              key={index}
              points={points
                .map(placeOf)
                .map(({x, y}) => `${x},${y}`)
                .join(' ')}
              fill={fill}
              stroke={stroke}
              strokeWidth={width * thickness}
              strokeLinejoin="round"
              strokeLinecap="round"
            />
          ),
      )}
      {places.map(({name, point, color, fromZoom}) => {
        // The name is the key below, so two places of a plan may not share one.
        const {x, y} = placeOf(point)
        return (
          zoom >= fromZoom && (
            <g key={name} transform={`translate(${x} ${y})`}>
              <circle r={3.5} fill="white" stroke={color} strokeWidth={2} />
              <text
                y={16}
                textAnchor="middle"
                fontSize={11}
                fontFamily="sans-serif"
                fill="#5F6368"
                stroke="#FFFFFFB0"
                strokeWidth={3}
                paintOrder="stroke"
              >
                {name}
              </text>
            </g>
          )
        )
      })}
    </svg>
  )
})
