import { createServer, type Server } from 'node:http';
import { connect, type AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { expect, it, onTestFinished } from 'vitest';
import { connectToBundler } from './bundler.ts';

async function listen(server: Server) {
  await new Promise<void>((resolve) => {
    server.listen(0, '127.0.0.1', resolve);
  });
  onTestFinished(() => void server.close());
  return (server.address() as AddressInfo).port;
}

it('lets only pages on this computer receive updates', async () => {
  const bundler = createServer().on('upgrade', (_request, socket) => socket.end('changed'));
  const port = await listen(createServer().on('upgrade', connectToBundler(await listen(bundler))));
  const receivedBy = (origin: string) => {
    const socket = connect(port, '127.0.0.1');
    const headers = ['Host: 127.0.0.1', `Origin: ${origin}`, 'Connection: Upgrade', 'Upgrade: websocket'];
    socket.write(`GET /hot HTTP/1.1\r\n${headers.join('\r\n')}\r\n\r\n`);
    return text(socket);
  };
  expect(await receivedBy('http://127.0.0.1:8100')).toBe('changed');
  expect(await receivedBy('https://elsewhere.example')).toBe('');
});
