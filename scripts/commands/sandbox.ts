/** The local platform alone, with the app as it was built last. */
import '~/sandbox/main'
