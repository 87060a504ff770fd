interface Source {
  addEventListener(type: 'message', listener: (event: MessageEvent) => void): void;
}

/** The messages of a worker, or of the page to its worker, in their order and for whoever takes them one by one. */
export function messagesOf<Message>(source: Source) {
  const waiting: Message[] = [];
  let wake = () => {};
  const put = (message: Message) => {
    waiting.push(message);
    wake();
  };
  source.addEventListener('message', ({ data }) => put(data));
  const next = async (): Promise<Message> => {
    while (!waiting.length) {
      await new Promise<void>((done) => {
        wake = done;
      });
    }
    return waiting.shift() as Message;
  };
  return { next, put };
}
