import type { ReactElement } from 'react';

/** From the bottom up. Within a layer the later element lies above. */
export const overlayLayers = ['sheet', 'dialog', 'busy', 'toast'] as const;
export type OverlayLayer = (typeof overlayLayers)[number];

export interface OverlayOptions {
  /** What the back key does while this is the topmost element. Without it the key does nothing. */
  onBack?: () => void;
  /** The element fades in and out (`useOverlayProgress`); else it comes and goes at once. */
  animated?: boolean;
  /** What it leaves free of the screens below stays in use. */
  keepsScreens?: boolean;
  /** A dialog that has nothing to do with who is signed in. */
  outlivesSession?: boolean;
}

export interface OverlayHandle {
  /** Removes the element. A second call does nothing. */
  destroy(): void;
  /** Replaces the element; its state stays when its type does. */
  update(element: ReactElement, onBack?: () => void): void;
  readonly isOpen: boolean;
}

export interface OverlayEntry extends OverlayOptions {
  readonly id: number;
  readonly layer: OverlayLayer;
  readonly element: ReactElement;
  /** Destroyed, and still on screen while it fades out. */
  readonly closing: boolean;
  destroy(): void;
}

let lastId = 0;
let entries: readonly OverlayEntry[] = [];
const listeners = new Set<() => void>();

function tell() {
  for (const listener of [...listeners]) listener();
}

function replaceEntries(next: readonly OverlayEntry[]) {
  entries = next;
  tell();
}

function change(id: number, fields: Partial<OverlayEntry>) {
  replaceEntries(entries.map(entry => (entry.id === id ? { ...entry, ...fields } : entry)));
}

const topmost = (layer: OverlayLayer) => entries.findLast(entry => entry.layer === layer && !entry.closing)?.id;

/** The one place for everything that lies above the screens. Works from any code; `OverlayHost` draws it. */
export const overlay = {
  mount(element: ReactElement, layer: OverlayLayer, options: OverlayOptions = {}): OverlayHandle {
    const id = ++lastId;
    let isOpen = true;
    const destroy = () => {
      if (!isOpen) return;
      isOpen = false;
      if (options.animated && listeners.size > 0) change(id, { closing: true });
      else overlay.remove(id);
    };
    replaceEntries([...entries, { ...options, id, layer, element, closing: false, destroy }]);
    return {
      destroy,
      update(next, onBack) {
        if (isOpen) change(id, { element: next, onBack });
      },
      get isOpen() {
        return isOpen;
      },
    };
  },

  remove(id: number) {
    replaceEntries(entries.filter(entry => entry.id !== id));
  },

  /** When a session ends: its questions must not lie above the sign-in page. */
  closeDialogs() {
    for (const { layer, outlivesSession, destroy } of entries) if (layer === 'dialog' && !outlivesSession) destroy();
  },

  entries: () => entries,

  /** The uppermost open sheet or dialog, by its id. */
  topPanel: () => topmost('dialog') ?? topmost('sheet'),

  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** Hands the back key to the topmost element. False when nothing but toasts is open. */
  handleBack(): boolean {
    const open = entries.filter(entry => !entry.closing && entry.layer !== 'toast');
    const top = overlayLayers.map(layer => open.findLast(entry => entry.layer === layer)).findLast(Boolean);
    top?.onBack?.();
    return Boolean(top);
  },
};
