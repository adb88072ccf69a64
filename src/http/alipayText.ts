import { unwrap } from './apiClient';

/**
 * The order text for Alipay comes as the bare text of an encrypted reply. A refusal comes the same way, as an envelope:
 * it rejects here like any other failure, where it would else go to Alipay as if it were an order.
 */
export function alipayText<T>(reply: T): T {
  let body: unknown;
  try {
    body = typeof reply === 'string' ? JSON.parse(reply) : undefined;
  } catch {
    return reply; // an order text is no JSON
  }
  unwrap(body);
  return reply;
}
