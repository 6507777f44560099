const reactHooks = require('eslint-plugin-react-hooks');
const tseslint = require('typescript-eslint');

/** Modules of the device and of vendors: only the platform layer may import them. */
const deviceModules = {
  regex:
    '^(expo-(?!image$)|@expo/|@expo-google-fonts/|@fontsource/|lottie-|react-native-(?!gesture-handler|reanimated|safe-area-context|screens|svg|web|worklets))',
  message: 'Only the platform layer imports modules of the device. Use @orlenta/platform.',
};
const insideOfAPackage = {
  regex:
    '^@orlenta/\\w+/|(^|/)(lumetra|platform|contract|server)/src(/|$)|^(lumetra|platform|contract|server)/',
  message: 'Take it from the index of the package.',
};
const backEnd = {
  regex: '^@orlenta/server$',
  message: 'App and back end share the contract and nothing else.',
};
const screensAndStartUp = {
  regex: '^(#/|(\\.\\./)+)(screens|startup)(/|$)',
  message: 'Shared code imports neither screens nor start-up code.',
};
const packages = (names) => ({
  regex: `^@orlenta/(${names.join('|')})$|^#/|(^|/)src/(startup|services|config|constants|stores|navigation|hooks|screens|components)/`,
  message: 'Imports go only this way: platform <- lumetra <- src -> contract <- server.',
});
const arrows = (files, ...patterns) => ({
  files,
  rules: { 'no-restricted-imports': ['error', { patterns }] },
});

module.exports = tseslint.config(
  {
    ignores: [
      '**/node_modules/',
      'dist*/',
      '.data*/',
      '.expo/',
      '.cache/',
      'test-results/',
      'playwright-report/',
    ],
  },
  ...tseslint.configs.recommended,
  { files: ['{src,lumetra,platform,gallery}/**/*.{ts,tsx}'], ...reactHooks.configs.flat.recommended },
  {
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['**/*.config.js', 'scripts/bundling/*.js', 'e2e/**/*.js', 'native/**/*.js'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    files: ['{src,lumetra,platform,contract,gallery}/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'ExportNamedDeclaration > VariableDeclaration > VariableDeclarator > .id[type=/Pattern$/]',
          message:
            'Release builds drop exports that are declared by destructuring. Export the names in a statement of their own.',
        },
        {
          selector: ":function[body.body.0.directive='worklet'] AssignmentPattern.params > Identifier.right",
          message:
            'On phones a worklet cannot read a captured value in a default argument. Use ?? in its body.',
        },
        {
          selector: "JSXAttribute[name.name='aria-live'][value.type='Literal']",
          message: 'iOS has no live regions. Use LiveRegion, which announces the text there.',
        },
      ],
    },
  },
  {
    files: ['e2e/phone/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'CallExpression > .callee Identifier[name=/^find(All)?By[A-Z]/], CallExpression[callee.name=/^waitFor/]',
          message: 'This runs the fake clock past pending requests. Use see, control or eventually.',
        },
      ],
    },
  },
  arrows(['src/**', 'index.ts', 'gallery/**'], deviceModules, insideOfAPackage, backEnd),
  arrows(
    ['src/{components,config,constants,hooks,localization,messages,services,stores,utilities}/**'],
    deviceModules,
    insideOfAPackage,
    backEnd,
    screensAndStartUp,
  ),
  arrows(['lumetra/**'], deviceModules, insideOfAPackage, packages(['lumetra', 'contract', 'server'])),
  arrows(['platform/**'], insideOfAPackage, packages(['lumetra', 'contract', 'server'])),
  arrows(['contract/**'], deviceModules, insideOfAPackage, packages(['lumetra', 'platform', 'server'])),
  arrows(['server/**'], deviceModules, insideOfAPackage, packages(['lumetra', 'platform'])),
);
