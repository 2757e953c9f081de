/* global jest */
// A journey walks through whole screens, and the first page load of a cold machine is slow.
jest.setTimeout(90_000)
