// Checks the Android sources of the native packages, which only Gradle compiles: that a package with
// Kotlin sources applies a Kotlin plugin, and that React Native has each class that it imports.
import { globSync, readFileSync } from 'node:fs';

const REACT_NATIVE = 'node_modules/react-native/ReactAndroid/src/main/java';
const KOTLIN_PLUGIN =
  /^(?!\s*\/\/)(?!.*apply false).*(kotlin-android|kotlin\.android|expo-module-gradle-plugin)/m;
const PUBLIC_CLASS = /^(?:@\w+ )*public .*?\b(?:class|interface|object) (\w+)/gm;
const IMPORTED_CLASS = /^import (?:static )?(com\.facebook\.react(?:\.[a-z]\w*)*\.[A-Z]\w*)/gm;
/** Tests, and sources for React Native's old architecture. */
const NOT_COMPILED = /\/(test|androidTest|oldarch|paper|legacy)\//;
/** React Native generates these classes during the build. */
const GENERATED = /^com\.facebook\.react\.(viewmanagers\.|R$|BuildConfig$)/;

const read = (file: string) => readFileSync(file, 'utf8');
const firstGroups = (text: string, pattern: RegExp) =>
  [...text.matchAll(pattern)].map(([, group]) => group!);

const publicClasses = new Set(
  globSync(`${REACT_NATIVE}/**/*.{kt,java}`).flatMap((file) => {
    const source = read(file);
    const [name] = firstGroups(source, /^package ([\w.]+)/gm);
    return firstGroups(source, PUBLIC_CLASS).map((each) => `${name}.${each}`);
  }),
);

function packageFaults(buildFile: string): string[] {
  const folder = buildFile.slice(0, buildFile.lastIndexOf('/'));
  const sources = globSync(`${folder}/src/**/*.{kt,java}`).filter(
    (file) => !NOT_COMPILED.test(file),
  );
  const imported = new Set(sources.flatMap((file) => firstGroups(read(file), IMPORTED_CLASS)));
  const faults = [...imported]
    .filter((name) => !GENERATED.test(name) && !publicClasses.has(name))
    .map((name) => `imports ${name}, which React Native does not have or not make public`);
  const hasKotlin = sources.some((file) => file.endsWith('.kt'));
  if (hasKotlin && !KOTLIN_PLUGIN.test(read(buildFile))) {
    faults.push('has Kotlin sources but applies no Kotlin plugin');
  }
  return faults.map((fault) => `${folder} ${fault}`);
}

const buildFiles = globSync('node_modules/{*,@*/*}/android/build.gradle{,.kts}');
const faults = buildFiles.length ? buildFiles.flatMap(packageFaults) : ['No package was found'];
for (const fault of faults) console.error(fault);
process.exitCode = faults.length ? 1 : 0;
