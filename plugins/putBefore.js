/** Inserts a text before a line of a generated file. Throws if a new version of Expo generates another line. */
module.exports = (line, text, mod) => {
  const { contents } = mod.modResults;
  if (!contents.includes(line)) throw new Error(`The template has changed: it has no "${line.trim()}".`);
  mod.modResults.contents = contents.replace(line, () => text + line);
  return mod;
};
