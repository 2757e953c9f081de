/**
 * What expo-router keeps to itself: after an upgrade, look here first. Its doors offer most of it too, but bring all of
 * the navigation along, and everything that logs imports this file.
 */
export { createNavigationContainerRef } from 'expo-router/build/react-navigation/core/createNavigationContainerRef'
export { NavigationContainerRefContext } from 'expo-router/build/react-navigation/core/NavigationContainerRefContext'
export { NavigationContext } from 'expo-router/build/react-navigation/core/NavigationContext'
export { NavigationRouteContext } from 'expo-router/build/react-navigation/core/NavigationProvider'
