// What each native module takes and answers on Android, read from the libraries' own sources.
import { readFileSync, readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import ts from 'typescript';
import { ROOT } from '../scripts/setup.mjs';

/**
 * @typedef {'number' | 'boolean' | 'string' | 'object' | 'array' | 'function' | 'any'} Kind
 * @typedef {{ kind: Kind, nullable: boolean }} Param
 * @typedef {{ params: Param[], answers: 'promise' | 'value' | 'nothing' }} Method
 * @typedef {Record<string, Method>} Signatures the methods of a module
 */

const PRIMITIVES = ['number', 'boolean'];

// React Native's own reader of these specifications, and so of its version.
const require = createRequire(path.join(ROOT, 'node_modules/react-native/package.json'));
const { FlowParser } = require('@react-native/codegen/lib/parsers/flow/parser');
const { TypeScriptParser } = require('@react-native/codegen/lib/parsers/typescript/parser');

/** Written in Java, which takes null for any object; Kotlin refuses what isn't declared so. */
const JAVA_MODULES = ['ReactNativeBlobUtil', 'ImagePicker', 'RNViewShot'];

/** @returns {Record<string, Signatures>} the signatures by the module's name */
export function readSignatures() {
  return { ...codegenSignatures(), ...webrtcSignatures(), ...ownSignatures() };
}

// --- Modules described in files that React Native makes their Java interface from

function codegenSignatures() {
  const found = {};
  for (const file of specificationFiles()) {
    const parser = file.endsWith('.js') ? new FlowParser() : new TypeScriptParser();
    for (const module of Object.values(parser.parseFile(file).modules)) {
      if (module.type !== 'NativeModule' || module.excludedPlatforms?.includes('android')) continue;
      const takesNull = JAVA_MODULES.includes(module.moduleName);
      found[module.moduleName] = Object.fromEntries(
        module.spec.methods.map(({ name, typeAnnotation }) => [
          name,
          codegenMethod(typeAnnotation, takesNull),
        ]),
      );
    }
  }
  return found;
}

function specificationFiles() {
  const { dependencies } = JSON.parse(readFileSync(path.join(ROOT, 'package.json'), 'utf8'));
  const folders = Object.keys(dependencies).flatMap((name) => {
    const home = path.join(ROOT, 'node_modules', name);
    const { codegenConfig } = JSON.parse(readFileSync(path.join(home, 'package.json'), 'utf8'));
    return codegenConfig?.jsSrcsDir ? [path.join(home, codegenConfig.jsSrcsDir)] : [];
  });
  folders.push(path.join(ROOT, 'node_modules/react-native/src/private/specs_DEPRECATED/modules'));
  return folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true })
      .map(String)
      .filter((name) => /(^|\/)Native\w+\.[jt]s$/.test(name) && !/IOS|NativeComponent/.test(name))
      .map((name) => path.join(folder, name))
      .filter((file) => /TurboModuleRegistry\s*\.get/.test(readFileSync(file, 'utf8'))),
  );
}

/** @returns {Method} */
function codegenMethod(annotation, takesNull) {
  const { type, params, returnTypeAnnotation } = annotation.typeAnnotation ?? annotation;
  if (type !== 'FunctionTypeAnnotation') throw new Error(`Not a method: ${type}`);
  const answer = returnTypeAnnotation.type;
  return {
    params: params.map(({ typeAnnotation, optional }) => {
      const { kind, nullable } = codegenParam(typeAnnotation, optional);
      return { kind, nullable: nullable || (takesNull && !PRIMITIVES.includes(kind)) };
    }),
    answers:
      answer === 'PromiseTypeAnnotation'
        ? 'promise'
        : answer === 'VoidTypeAnnotation'
          ? 'nothing'
          : 'value',
  };
}

/** @returns {Param} */
function codegenParam(annotation, optional = false) {
  if (annotation.type === 'NullableTypeAnnotation')
    return codegenParam(annotation.typeAnnotation, true);
  const kinds = /** @type {[RegExp, Kind][]} */ ([
    [/^(Number|Float|Double|Int32|Reserved)/, 'number'],
    [/^Boolean/, 'boolean'],
    [/^String/, 'string'],
    [/^Array/, 'array'],
    [/^Function/, 'function'],
    [/Object|^TypeAlias/, 'object'],
  ]);
  const kind = kinds.find(([pattern]) => pattern.test(annotation.type))?.[1] ?? 'any';
  return { kind, nullable: optional };
}

// --- WebRTC has no such files, but its Java methods say the same

function webrtcSignatures() {
  const file = 'react-native-webrtc/android/src/main/java/com/oney/WebRTCModule/WebRTCModule.java';
  const source = readFileSync(path.join(ROOT, 'node_modules', file), 'utf8');
  const methods = source.matchAll(/@ReactMethod[^\n]*\s+public (\S+) (\w+)\(([^)]*)\)/g);
  const signatures = {};
  for (const [, answer, name, list] of methods) {
    const types = list.split(',').flatMap((item) => item.trim().split(/\s+/)[0] || []);
    const promise = types.at(-1) === 'Promise';
    signatures[name] = {
      params: (promise ? types.slice(0, -1) : types).map(javaParam),
      answers: promise ? 'promise' : answer === 'void' ? 'nothing' : 'value',
    };
  }
  return { WebRTCModule: signatures };
}

/** @returns {Param} */
function javaParam(type) {
  const kinds = /** @type {Record<string, Kind>} */ ({
    int: 'number',
    Integer: 'number',
    double: 'number',
    boolean: 'boolean',
    String: 'string',
    ReadableMap: 'object',
    ReadableArray: 'array',
    Callback: 'function',
  });
  const kind = kinds[type];
  if (!kind) throw new Error(`Unknown Java type ${type}`);
  return { kind, nullable: !PRIMITIVES.includes(kind) };
}

// --- The app's own modules, as the app describes them to the shell

function ownSignatures() {
  const file = path.join(ROOT, 'src/platform/nativeModuleTypes.ts');
  const source = ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest);
  const interfaces = new Map(
    source.statements.filter(ts.isInterfaceDeclaration).map((item) => [item.name.text, item]),
  );
  const table = interfaces.get('NativeModuleTable')?.members ?? [];
  return Object.fromEntries(
    table.map((entry) => {
      const name = entry.name.getText(source);
      const methods = interfaces.get(name)?.members.filter(ts.isMethodSignature);
      return [name, Object.fromEntries((methods ?? []).map((method) => ownMethod(method, source)))];
    }),
  );
}

function ownMethod(method, source) {
  const answer = method.type.getText(source);
  const params = method.parameters.map((param) => {
    const type = param.type.getText(source);
    const known = /** @type {Kind[]} */ (['number', 'boolean', 'string']);
    return { kind: known.find((kind) => kind === type) ?? 'any', nullable: false };
  });
  const answers = answer.startsWith('Promise')
    ? 'promise'
    : answer === 'unknown'
      ? 'nothing'
      : 'value';
  return [method.name.getText(source), { params, answers }];
}
