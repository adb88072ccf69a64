import { NativeEventEmitter, NativeModules, Platform } from 'react-native';

/** What the user reads when the host lacks a module. */
export const notSupported = '当前版本不支持此功能';

/**
 * A module of the phone's host, looked up at each call, so that a host without it can still load the app. There the
 * functions of `missing` answer in its place. The other calls only end their callback: nobody waits in vain.
 */
export function nativeModule<Module extends object>(name: string, missing: Partial<Module> = {}): Module {
  return new Proxy({} as Module, {
    get(_, method: string) {
      const module = NativeModules[name];
      if (typeof module?.[method] === 'function') return module[method].bind(module);
      return (...args: unknown[]) => {
        console.warn(`The host has no ${name}.${method}`);
        const done = args.at(-1);
        const answer = missing[method as keyof Module];
        if (typeof answer === 'function') return answer(...args);
        if (typeof done === 'function') done();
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
  if (!module && Platform.OS === 'ios') {
    console.warn(`The host has no ${name}, so "${event}" never comes`);
    return () => {};
  }
  // Android sends every event app-wide, also those of modules without listeners of their own.
  const subscription = new NativeEventEmitter(module ?? undefined).addListener(event, payload => listener(payload as Payload));
  return () => subscription.remove();
}
