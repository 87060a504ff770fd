/** What the bundler makes of a picture: its address in the browser, its number on phones. */
declare module '*.jpeg' {
  const source: string | number;
  export default source;
}
