/*
 * Draws the Microsoft logo at 16 by 16: squares of 10 with gaps of 1 add up to 23.
 */
import { Path, Svg } from 'react-native-svg'

export const MicrosoftLogo = () => (
  <Svg aria-hidden width={16} height={16} viewBox="0 0 23 23">
    <Path fill="#f3f3f3" d="M0 0h23v23H0z" />
    <Path fill="#f35325" d="M1 1h10v10H1z" />
    <Path fill="#81bc06" d="M12 1h10v10H12z" />
    <Path fill="#05a6f0" d="M1 12h10v10H1z" />
    <Path fill="#ffba08" d="M12 12h10v10H12z" />
  </Svg>
)
