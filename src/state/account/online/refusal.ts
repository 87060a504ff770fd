import { noAnswerText } from '../noAnswer';

/** A failure whose message is meant for the user. */
export class Refusal extends Error {}

export const unreachable = () => new Refusal(noAnswerText());
