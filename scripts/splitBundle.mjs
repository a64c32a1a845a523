// Cuts the browser's bundle in two: what the first screen needs, and the rest, which loads after it.
import { createRequire } from 'node:module';
import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { ROOT } from './setup.mjs';

const require = createRequire(import.meta.url);
const baseJSBundle = require('metro/private/DeltaBundler/Serializers/baseJSBundle').default;
const bundleToString = require('metro/private/lib/bundleToString').default;

/**
 * Where the second part begins: these load on use, and nothing on the way to the first screen uses
 * them. One listed wrongly still works, only slower.
 */
const LOADS_LATER = [
  /^src\/(app\/MainApp|core\/JalaliCalendar)\.tsx$/,
  /^src\/app\/features\.ts$/,
  /^src\/core\/texts\/(?!catalogue|common|login|errorBoundary)/,
  /^src\/session\/(EmployeeOnboardingGate|FaceVerifyGate|AccountLockedScreen|deviceSetup)\.tsx?$/,
  /^src\/attendance\/(?!AppSettingsProvider|nativeLocation|settings)/,
  /^src\/updates\/(?!AutoAppUpdateGate|BannerRoom)/,
  /^src\/gateway\/endpoints\/(?!authentication)/,
  /^src\/platform\/(browser\/video|camera|images)/,
  /^src\/platform\/browser\/systemUi\/(devicePanel|dialog|settingsPage|installer)/,
  /^node_modules\/react-native-web\/dist\/exports\/(Animated|FlatList|SectionList|VirtualizedList|Image|Switch|Touchable.*|PanResponder)\//,
  /^node_modules\/jsqr\//,
];

/** A Metro serializer that writes the second part to `laterFile` and answers with the first. */
export function splitSerializer(laterFile) {
  return async (entry, preModules, graph, options) => {
    const bundle = baseJSBundle(entry, preModules, graph, options);
    const first = new Set();
    const pending = [entry];
    for (let file = pending.pop(); file; file = pending.pop()) {
      const module = graph.dependencies.get(file);
      const id = options.createModuleId(file);
      if (!module || first.has(id)) continue;
      first.add(id);
      for (const { absolutePath } of module.dependencies.values()) {
        const name = path.relative(ROOT, absolutePath ?? '').replaceAll(path.sep, '/');
        if (!LOADS_LATER.some((pattern) => pattern.test(name))) pending.push(absolutePath);
      }
    }
    const part = (wanted, frame) => {
      const modules = bundle.modules.filter(([id]) => first.has(id) === wanted);
      return bundleToString({ ...frame, modules }).code;
    };
    writeFileSync(laterFile, part(false, { pre: '', post: '' }));
    return part(true, bundle);
  };
}
