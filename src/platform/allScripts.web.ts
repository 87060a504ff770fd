/** The first script starts the app while the browser still reads those that the screens share. */
export const allScripts = (): Promise<void> =>
  new Promise((done) => {
    if (document.readyState === 'complete') done();
    for (const event of ['DOMContentLoaded', 'load']) window.addEventListener(event, () => done(), { once: true });
  });
