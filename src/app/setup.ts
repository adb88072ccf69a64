/** Where outside SDKs would be set up; none needs it today. */
export function setupThirdInit(): undefined {}
