/**
 * Moves the date to the test day as it loads.
 */
const { moveDate, toTestDay } = require('../../e2e/harness/testDay')

moveDate(toTestDay)
