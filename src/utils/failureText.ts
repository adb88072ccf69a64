export const serverFault = '服务器异常';

const chinese = /[\u4e00-\u9fff]/;

/**
 * What a failure tells the user: the server's own message. The text of a thrown `Error` is for developers, unless the app
 * wrote it for users. Empty when there is nothing to say, as for a call that its caller cancelled.
 */
export function failureText(error: unknown): string {
  if (typeof error === 'string') return error;
  if (!(error instanceof Error)) {
    const { message } = (error ?? {}) as { message?: unknown };
    return typeof message === 'string' ? message : '';
  }
  if (error.name === 'CanceledError') return '';
  return chinese.test(error.message) ? error.message : serverFault;
}
