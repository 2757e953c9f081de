// Real answers take their time, on a busy machine more than the second that is the default.
if (global.nodeNetwork) require('@testing-library/react-native').configure({ asyncUtilTimeout: 20_000 })
