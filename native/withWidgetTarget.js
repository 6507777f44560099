const { mkdir, readFile, writeFile } = require('node:fs/promises');
const { dirname, join } = require('node:path');

const { withXcodeProject } = require('expo/config-plugins');

/** The name that `expo-widgets` gives to the widget's part of the iOS project. */
const TARGET = 'ExpoWidgetsTarget';

function addResources(project, paths) {
  const target = project.findTargetKey(TARGET);
  const { buildPhases } = project.pbxNativeTargetSection()[target];
  if (!buildPhases.some(({ comment }) => comment === 'Resources'))
    project.addBuildPhase([], 'PBXResourcesBuildPhase', 'Resources', target);
  const group = project.findPBXGroupKey({ name: TARGET });
  for (const path of paths) project.addResourceFile(path, { target }, group);
}

/** The system shows it beside the widget's texts. */
function setDisplayName(project, name) {
  for (const { buildSettings } of Object.values(project.pbxXCBuildConfigurationSection()))
    if (buildSettings?.INFOPLIST_KEY_CFBundleDisplayName === TARGET)
      buildSettings.INFOPLIST_KEY_CFBundleDisplayName = name;
}

const ENTRY_VIEW = 'WidgetsEntryView(entry: entry)';

/** The widget's layout follows the language of the app. By default iOS would mirror it for the phone's language. */
async function keepFromLeftToRight(file) {
  const code = await readFile(file, 'utf8');
  if (!code.includes(ENTRY_VIEW)) throw new Error(`${file} has no ${ENTRY_VIEW}`);
  const direction = '.environment(\\.layoutDirection, .leftToRight)';
  if (!code.includes(direction)) await writeFile(file, code.replace(ENTRY_VIEW, `$&${direction}`));
}

/**
 * Fixes the layout direction of the iOS widget, and adds files to its bundle, which is apart from the app's. `files` maps
 * their paths to their contents. Must stand before `expo-widgets` in the list of plugins, because their changes run from
 * the last to the first.
 */
module.exports = (config, { widget, files }) =>
  withXcodeProject(config, async (mod) => {
    const folder = join(mod.modRequest.platformProjectRoot, TARGET);
    await keepFromLeftToRight(join(folder, `${widget}.swift`));
    for (const [path, text] of Object.entries(files)) {
      const file = join(folder, path);
      await mkdir(dirname(file), { recursive: true });
      await writeFile(file, text);
    }
    addResources(mod.modResults, Object.keys(files));
    setDisplayName(mod.modResults, mod.name);
    return mod;
  });
