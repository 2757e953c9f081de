import { hasOwnDemoServer, isDemoURL } from '@/core/config'
import { showAlert } from '@/platform/alert'

import { startDemo } from './prompts'

/** What a demo link says; whatever else it carries is nobody's business here. */
export interface DemoLink {
  apiEndpoint?: string
  frontendEndpoint?: string
}

/** Whether the address answers, and with a success. */
export async function healtcheck(address: string): Promise<boolean> {
  try {
    return (await fetch(address, { credentials: 'omit' })).ok
  } catch {
    return false
  }
}

const normalise = (address: string) => new URL(address).href

/** Offers the demo that a link leads to. Nothing is asked of a server before it has proven to be one of ours. */
export async function offerDemo(
  { apiEndpoint, frontendEndpoint }: DemoLink,
  onDismissed: () => void,
): Promise<void> {
  const refuse = (title: string, address?: string) =>
    showAlert(title, address, [{ text: 'Ok', onPress: onDismissed }])

  if (!apiEndpoint) {
    return hasOwnDemoServer ? startDemo({ dismissDemoPrompt: onDismissed }) : refuse('Invalid demo URL')
  }
  const foreign = [apiEndpoint, frontendEndpoint].find(address => address && !isDemoURL(address))
  if (foreign) return refuse('Invalid demo URL', foreign)
  if (!(await healtcheck(apiEndpoint))) return refuse('Demo URL not responding', apiEndpoint)

  const params = {
    apiEndpoint: normalise(apiEndpoint),
    ...(frontendEndpoint && { frontendEndpoint: normalise(frontendEndpoint) }),
  }
  return startDemo({ params, dismissDemoPrompt: onDismissed })
}
