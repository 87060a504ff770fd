/** What something thrown says. Some errors of the device have nothing but a name, and an empty text would show nothing. */
export const errorMessage = (error: unknown): string => (error instanceof Error && error.message) || String(error);
