/*
 * Draws the editor page in a sandboxed iframe and carries strings both ways: `post` sends into the
 * frame, and a listener on the window hands its messages to the owner.
 */
import { createElement, useEffect, useImperativeHandle, useRef } from 'react';
import { useStable } from '~/utils/useStable';
import type { EditorFrameProps } from './EditorFrame';

export function EditorFrame({ html, onLoad, onMessage, ref }: EditorFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useStable(({ source, data }: MessageEvent) => {
    // The window also receives messages from other sources, so only strings sent by this very
    // frame are passed on.
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
  useImperativeHandle(ref, () => ({
    // The frame has no origin that could be named.
    post: message => frame.current?.contentWindow?.postMessage(message, '*'),
    focus: () => frame.current?.focus(),
  }));
  return createElement('iframe', {
    ref: frame,
    title: '图文编辑',
    sandbox: 'allow-scripts',
    srcDoc: html,
    onLoad,
    style: { border: 0, width: '100%', height: '100%', display: 'block' },
  });
}
