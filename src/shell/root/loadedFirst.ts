/**
 * A file is loaded when something in it is first used. These have something to do before that: keep them on top of
 * whatever opens the app.
 */
import '@/platform/hardwareBack' // hears the browser's Back before the router does
import '@/data/context/currentAccess' // tells storage who is signed in
import '@/data/rights/featureFlags/hasFeature' // tells the stores whether they may answer from the device
