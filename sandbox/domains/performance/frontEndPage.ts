/*
 * Wraps a piece of HTML in a complete page with its own styles and answers with status 200. The
 * title is escaped here, for the tab and the heading alike, but the body goes in as it is, so
 * callers have to escape their texts first.
 */
import { Answer } from '../../core/answer'
import { escapeHtml } from '../../core/send'

/**
 * Styles bare elements, so that bodies need hardly any classes. Only "button" exists as one, for
 * links that should look like buttons.
 */
const STYLE = `
body { margin: 0; padding: 20px 16px; font: 16px/1.5 system-ui, sans-serif; color: #25253d; background: #fff }
h1 { margin: 0 0 16px; font-size: 22px; line-height: 28px }
ul { margin: 0 0 16px; padding: 0; list-style: none; border: 1px solid #e6e6ec; border-radius: 8px }
ul li + li { border-top: 1px solid #e6e6ec }
ul a { display: block; padding: 12px 16px; color: inherit; text-decoration: none; font-weight: 500 }
small { display: block; color: #63637a; font-size: 14px; font-weight: 400 }
progress { width: 100%; accent-color: #07a2ad }
button, .button { display: inline-block; padding: 10px 16px; border: 1px solid #c8c8d2; border-radius: 8px;
  background: none; font: inherit; font-weight: 500; color: inherit; text-decoration: none }
`

/** A page as the web front end draws it in the app: it has the whole screen for itself. */
export const frontEndPage = (title: string, body: string) =>
  new Answer(
    200,
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>${escapeHtml(title)}</title><style>${STYLE}</style><h1>${escapeHtml(title)}</h1>${body}</html>`,
    { headers: { 'Content-Type': 'text/html; charset=utf-8' } },
  )
