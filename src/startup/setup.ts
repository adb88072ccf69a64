import { requestLocation, requestReadPhone, settingsDialogAnswered } from '~/native/permissions';

/** Asks for what the app can't run without. Fails with step code 0 when either is refused. */
export async function setupPermission() {
  if ((await requestReadPhone()) && (await requestLocation())) return;
  // Refused for good: the app's settings are offered, and leaving at once would take the offer away.
  await settingsDialogAnswered();
  throw { stepCode: 0 };
}

/** Where outside SDKs would be set up; none needs it today. */
export function setupThirdInit(): undefined {}
