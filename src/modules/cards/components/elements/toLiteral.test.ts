/*
 * Runs the script that buildRendering makes and checks that hostile strings arrive unchanged as
 * arguments, with no "<" left in the script's text.
 */
import { buildRendering } from './scripts'

test.each(['</script><script>alert(1)//', "'); alert(1); ('", '"\\', '\u2028'])(
  'a value of the platform stays a value in the issuer’s page: %j',
  value => {
    const script = buildRendering('card', value, null)
    const renderElements = jest.fn()
    new Function('renderElements', script)(renderElements)
    expect(renderElements).toHaveBeenCalledWith('card', value, null)
    expect(script).not.toContain('<')
  },
)
