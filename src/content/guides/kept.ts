/** Builds at the first call, and gives the same to every later one. */
export function kept<T>(build: () => T): () => T {
  let built: T | undefined;
  return () => {
    built ??= build();
    return built;
  };
}
