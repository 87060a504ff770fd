/** Where the account backend's answers are kept; only those who use an account have any. */
export const BACKEND_CACHE = 'backendCache';
