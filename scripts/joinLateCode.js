// Joins code that comes late: the bundler would make two hundred files of what screens share, and phones pay for each.

/** What somebody may wait for comes in pieces of its own; all other screens come behind the first one, in one piece. */
const PIECES = [/settings.lock/, /onboarding/, /room.screen/, /EditorRoute/, /./];
/** Fetched only when they are opened. */
const SELDOM = /\.scene\.tsx?$|stickers.jar.art|settings.dev|src.bench/;
const OTHERS = /node_modules|\.json$|src.ui.locale/;

exports.joinLateCode = ({ dependencies: modules, entryPoints }) => {
  const fetched = new Map();
  for (const { dependencies } of modules.values())
    for (const one of dependencies.values())
      if (one.data.data.asyncType === 'async' && !OTHERS.test(one.absolutePath))
        fetched.set(one.absolutePath, one);

  // What is there from the start would pull all that it is tied to into the start.
  const early = new Set(entryPoints);
  for (const path of early) {
    fetched.delete(path);
    for (const one of modules.get(path)?.dependencies.values() ?? [])
      if (one.absolutePath && !one.data.data.asyncType) early.add(one.absolutePath);
  }

  const { seldom = [], ...pieces } = Object.groupBy(fetched.values(), ({ absolutePath }) =>
    SELDOM.test(absolutePath) ? 'seldom' : PIECES.findIndex((piece) => piece.test(absolutePath)),
  );
  const [late] = pieces[PIECES.length - 1];
  for (const piece of Object.values(pieces)) piece.forEach((one, index) => tie(one, piece.at(index - 1)));
  for (const one of seldom) tie(one, late);

  /** The bundler then takes this file for one that can't run without that other one, and lets them come together. */
  function tie({ absolutePath }, { data, ...other }) {
    const dependency = { ...other, data: { ...data, data: { ...data.data, asyncType: null } } };
    modules.get(absolutePath).dependencies.set(`joined ${other.absolutePath}`, dependency);
  }
};
