import { memoryKeyValue } from './keyValue.memory';
import type { SecureStore } from './secureStore';

/** For tests: nothing outlives the process. */
export const secureStore: SecureStore = memoryKeyValue();
