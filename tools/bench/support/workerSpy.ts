import type { EngineAnswer, EngineMessage, EngineOrder } from '@/carddb/engineWorker';
import type { CardOrder, CardReport } from '@/state/cards/cardWorker';

/** What can be heard of the page's workers: the card database's and that of the download. */
interface Ears {
  started: () => void;
  ordered: (id: number, order: EngineOrder) => void;
  answered: (answer: EngineAnswer) => void;
  reported: (report: CardReport) => void;
}

declare global {
  /** A benchmark puts in what it wants to hear. */
  var ears: Partial<Ears>;
}

/** Goes into the page before the app. */
export function spyOnWorkers() {
  const ears: Partial<Ears> = {};
  globalThis.ears = ears;
  const Plain = window.Worker;
  window.Worker = class extends Plain {
    constructor(url: string | URL, options?: WorkerOptions) {
      super(url, options);
      ears.started?.();
      this.addEventListener('message', ({ data }: MessageEvent<EngineAnswer | CardReport>) => {
        if ('id' in data) ears.answered?.(data);
        else ears.reported?.(data);
      });
    }
    override postMessage(message: EngineMessage | CardOrder, moved?: object) {
      if (typeof message === 'object' && 'order' in message) ears.ordered?.(message.id, message.order);
      super.postMessage(message, moved);
    }
  };
}
