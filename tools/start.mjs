// npm start: the sandbox server and the app in a browser, ended together.
import { ended, isPortTaken, run } from './processes.mjs';

const appPort = 8081;
const ports = { [appPort]: 'the app', 8791: "the sandbox's API server", 8792: "the sandbox's merchant server" };

for (const [port, user] of Object.entries(ports)) {
  if (await isPortTaken(Number(port))) {
    console.error(`Port ${port}, which ${user} needs, is taken. Is the app running already? End the other program and try again.`);
    process.exit(1);
  }
}

const sandbox = run('node', ['--import', 'tsx', 'sandbox/main.ts']);
// Not through npx: ending that would leave the bundler running.
const app = run('node', ['node_modules/expo/bin/cli', 'start', '--web', '--localhost', '--port', String(appPort)]);
const stop = () => {
  sandbox.kill();
  app.kill();
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
process.exitCode = await Promise.race([ended(sandbox), ended(app)]);
stop();
