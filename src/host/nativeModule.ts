import { NativeEventEmitter, NativeModules } from 'react-native';

export const notSupported = '当前版本不支持此功能';

/**
 * A module of the phone's host, looked up at each call, so that a host without it can still load the app. There a call
 * hands `missing[method]` to its callback (nothing when not given): a caller never waits for an answer that can't come.
 */
export function nativeModule<Module extends object>(name: string, missing: { [Method in keyof Module]?: unknown[] } = {}): Module {
  return new Proxy({} as Module, {
    get: (_, method: string) => {
      const module = NativeModules[name];
      if (typeof module?.[method] === 'function') return module[method].bind(module);
      return (...args: unknown[]) => {
        console.warn(`The host has no ${name}.${method}`);
        const done = args.at(-1);
        if (typeof done === 'function') done(...(missing[method as keyof Module] ?? []));
      };
    },
  });
}

/** A constant of a host module: older hosts put it on the module itself, newer ones behind `getConstants`. */
export const nativeConstant = (name: string, constant: string): unknown =>
  NativeModules[name]?.[constant] ?? NativeModules[name]?.getConstants?.()[constant];

/** Subscribes to an event of a host module; returns the function that ends the subscription. */
export function onNativeEvent<Payload>(name: string, event: string, listener: (payload: Payload) => void): () => void {
  const module = NativeModules[name];
  if (!module) {
    console.warn(`The host has no ${name}, so "${event}" never comes`);
    return () => {};
  }
  const subscription = new NativeEventEmitter(module).addListener(event, payload => listener(payload as Payload));
  return () => subscription.remove();
}
