/*
 * Shows `DescriptionHTML` in the catalogue with one sample text in three forms: whole, compact,
 * and compact without a line limit. The text is the same throughout, so the forms can be compared.
 */
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'

import { DescriptionHTML } from './DescriptionHTML'

/** 800 × 400, larger than a phone is wide. */
const garden =
  'data:image/svg+xml,%3Csvg%20xmlns=%22http://www.w3.org/2000/svg%22%20width=%22800%22%20height=%22400%22%3E%3Crect%20width=%22800%22%20height=%22400%22%20fill=%22%2307A2AD%22/%3E%3C/svg%3E'

/**
 * Mixes plain tags with `md-` classes that mark the same things, such as `strong` beside
 * `md-inline-bold`, so both ways of marking can be seen together. The script at the end must leave
 * no words behind.
 */
const post = `
<h1>Summer party</h1>
<p class="md-block-paragraph">Dear all, <span class="md-inline-bold">the party</span> is on <strong>Friday</strong>.
<a class="link_mentioned" href="/employees/42">@Ana López</a> takes care of the music,
<a href="https://example.com">the menu</a> is <span class="md-inline-strikethrough">secret</span>
<em>public</em>.</p>
<h2>What to bring</h2>
<ol><li>Good mood</li><li>A dish for four, so that nobody goes home hungry, and a name tag for it</li><li>Sun cream</li></ol>
<ul><li class="md-block-unordered-list-item">No ties</li><li>No laptops</li></ul>
<blockquote class="md-block-blockquote">Who dances doesn’t get cold.</blockquote>
<p>See you there<br>The party committee</p>
<p><img alt="The garden" src="${garden}"></p><script>alert('never runs')</script>`

export const descriptions = new StoryCollection('DescriptionHTML', ScrollViewContainer)
  .add('Whole text', () => <DescriptionHTML description={post} />)
  .add('Compact', () => <DescriptionHTML compact description={post} containerStyle={{ marginBottom: 24 }} />)
  .add('Compact with all lines', () => (
    <DescriptionHTML compact baseFontWeight="medium" numberOfLines={null} description={post} />
  ))
