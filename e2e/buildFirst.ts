/** The journeys walk through the browser build, as a newcomer's start serves it. */
export default async function buildFirst() {
  const { buildApp } = await import('../sandbox/buildApp.mjs');
  await buildApp();
}
