// Starting and ending the programs that the project's commands need.
import { spawn } from 'node:child_process';
import { connect } from 'node:net';

/** Nothing here may call home or wait for a network. */
export const environment = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DEPENDENCY_VALIDATION: '1' };

export function run(command, args, options = {}) {
  return spawn(command, args, { stdio: 'inherit', env: environment, ...options });
}

/** Resolves with the exit code. */
export const ended = child =>
  new Promise(resolve => {
    child.on('exit', (code, signal) => resolve(code ?? (signal ? 1 : 0)));
    child.on('error', () => resolve(1));
  });

export const isPortTaken = port =>
  new Promise(resolve => {
    const socket = connect({ port, host: '127.0.0.1' });
    socket.on('connect', () => {
      socket.destroy();
      resolve(true);
    });
    socket.on('error', () => resolve(false));
  });
