declare module '*.ttf' {
  /** An address on the web, the number of an asset on phones. */
  const file: string | number;
  export default file;
}
