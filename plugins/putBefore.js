/** Writes a text before a line of the template, which may have gone with a new version of the toolkit. */
module.exports = (line, text, mod) => {
  const { contents } = mod.modResults;
  if (!contents.includes(line)) throw new Error(`The template has changed: it has no "${line.trim()}".`);
  mod.modResults.contents = contents.replace(line, () => text + line);
  return mod;
};
