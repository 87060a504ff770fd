/** Where the app runs. A browser is neither of the phone systems, whatever device it is on. */
type Platform = 'ios' | 'android' | 'web';

/** The one place that answers this question; the build puts the value in. */
export const platform = process.env.EXPO_OS as Platform;
