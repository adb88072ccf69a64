/**
 * The development server: plays the operator's API server and the merchant server with sample data that lasts while
 * it runs. The tokens "sandbox-token" and "sandbox-token-2" (API server) and "sandbox-shop-token" (merchant server) are
 * always valid; the second user is the one without a Taobao account. `control.ts` tells how to make calls fail.
 */
import { settings } from '../src/config/settings';
import { startSandbox } from './server';

const portOf = (address: string) => Number(new URL(address).port);

startSandbox({ apiPort: portOf(settings.baseUrl), shopPort: portOf(settings.shopUrl), log: line => console.log(line) }).then(
  ({ apiPort, shopPort }) => console.log(`Sandbox server ready: API http://127.0.0.1:${apiPort}, merchant http://127.0.0.1:${shopPort}`),
  (error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  },
);
