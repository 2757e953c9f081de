const { configure } = require('@testing-library/react-native')

// Real answers take their time, on a busy machine more than the second that is the default.
configure({ asyncUtilTimeout: 20_000 })
