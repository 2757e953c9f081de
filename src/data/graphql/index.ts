export { graphqlClient, resetCache, setGraphQLClientLink } from './client'
export { GraphQLProvider } from './GraphQLProvider'
