/** The journeys use the browser build, as `npm start` does. */
export default async function buildFirst() {
  const { buildApp } = await import('../sandbox/buildApp.mjs');
  await buildApp();
}
