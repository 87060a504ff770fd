const isLetter = (char: string) => char.toLowerCase() !== char.toUpperCase();
const isSmallLetter = (char: string) => char !== char.toUpperCase();

/**
 * "/n" breaks the line. Inside a link's address, and between a letter and a small letter as in "yes/no", it is text.
 */
export const breakLines = (text: string): string =>
  text.replace(/(\]\([^()\s]*)|\/n/g, (match, address: string | undefined, at: number) =>
    address || (isLetter(text.charAt(at - 1)) && isSmallLetter(text.charAt(at + 2))) ? match : '\n',
  );
