const { moveDate, toTestDay } = require('../lib/testDay')

moveDate(toTestDay)
