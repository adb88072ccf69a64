/*
 * Joins the app's fixed names and version with the deployment's values from `settings` in one
 * object.
 */
import { settings } from './settings';

export const appJson = {
  name: 'tovi',
  displayName: 'tovi',
  baseUrl: settings.baseUrl,
  userAgreementAndPrivacyPolicy: settings.agreementUrl,
  currentEnviroment: 'pro',
  MiniType: 0,
  shopUrl: settings.shopUrl,
  CompanyhashId: settings.tenantHash,
  apiVersion: '4.17.0',
} as const;
