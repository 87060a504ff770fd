import { connect, createServer, type Socket } from 'node:net';

/**
 * Another address of a local server, behind a line of so many megabits a second for all connections together. The
 * browser's own setting leaves out what a worker of the page asks for.
 */
export async function slowLine(url: string, megabits: number) {
  const { hostname, port } = new URL(url);
  const bytesPerMillisecond = (megabits * 1_000_000) / 8 / 1000;
  let free = 0;
  const sockets = new Set<Socket>();
  const server = createServer((client) => {
    const backend = connect(Number(port), hostname);
    for (const socket of [client, backend]) {
      sockets.add(socket);
      socket.on('error', () => {});
      socket.on('close', () => {
        sockets.delete(socket);
        client.destroy();
        backend.destroy();
      });
    }
    client.pipe(backend);
    backend.on('data', (data) => {
      backend.pause();
      free = Math.max(free, performance.now()) + data.length / bytesPerMillisecond;
      setTimeout(() => {
        client.write(data);
        backend.resume();
      }, free - performance.now());
    });
    backend.on('end', () => setTimeout(() => client.end(), Math.max(0, free - performance.now())));
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  const address = server.address() as { port: number };
  return {
    url: `http://127.0.0.1:${address.port}`,
    close() {
      server.close();
      for (const socket of sockets) socket.destroy();
    },
  };
}
