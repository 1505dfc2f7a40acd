/*
 * Sets the lint rules, from the general to the particular. The recommended TypeScript and Vue sets
 * come first, then the house rules, then blocks for certain folders. Where several blocks fit a
 * file, the later one's options for a rule replace the earlier ones, so their order matters.
 */
import regexp from 'eslint-plugin-regexp'
import vue from 'eslint-plugin-vue'
import { defineConfig } from 'eslint/config'
import typescript from 'typescript-eslint'
import { rooms } from './scripts/lint/rooms.js'

const oneMarkupPlace = 'Strings become markup only through <RichText> of src/frame/markup.'
/**
 * Goes with two selectors of the src block. An import() passes only as the direct result of an
 * arrow function, as in () => import('./x.vue'), the form that route tables use; 'await
 * import(...)' is reported.
 */
const oneWayToBeLate = 'Load a piece by latePart or lateLayer of @/frame/page: they tell of a lost one and try again.'
/**
 * Covers scripts, while the vue rules below cover templates. Only writing is caught: 'el.innerHTML
 * = text' and the key in '{ innerHTML: text }' are reported, but reading el.innerHTML isn't.
 */
const markupSinks = [
  'AssignmentExpression > MemberExpression.left[property.name=/^(innerHTML|outerHTML|srcdoc)$/]',
  'Property[key.name=/^(innerHTML|outerHTML|srcdoc)$/]',
  'CallExpression[callee.property.name=/^(insertAdjacentHTML|createContextualFragment|setHTMLUnsafe)$/]',
  'CallExpression[callee.object.name="document"][callee.property.name=/^write(ln)?$/]',
].map(selector => ({ selector, message: oneMarkupPlace }))

/**
 * The src block sets no-restricted-syntax anew, so it has to repeat markupSinks, or these would go
 * unreported in src. Tests and late.ts are exempt from that block and keep the general setting,
 * which holds markupSinks alone.
 */
export default defineConfig(
  { ignores: ['dist/', 'test-results/', '.cache/'] },
  typescript.configs.recommended,
  vue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: typescript.parser } },
  },
  {
    plugins: { velorn: { rules: { rooms } } },
    rules: {
      'velorn/rooms': 'error',
      'no-restricted-syntax': ['error', ...markupSinks],
      'vue/no-restricted-syntax': [
        'error',
        {
          selector: 'VOnExpression[body.length>1]',
          message: 'Call a function: the formatter drops the semicolons that the template compiler needs.',
        },
      ],
      'vue/no-v-html': 'error',
      'vue/no-restricted-v-bind': ['error', { argument: '/^(innerHTML|inner-html|srcdoc)$/', message: oneMarkupPlace }],

      // What the types or the templates' habits cover already.
      'no-undef': 'off',
      'vue/multi-word-component-names': 'off',
      // Libraries are told our types by interfaces that add nothing of their own.
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'with-single-extends' }],

      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      'vue/component-api-style': ['error', ['script-setup']],
      'vue/block-order': ['error', { order: ['script', 'template', 'style'] }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'prefer-const': ['error', { destructuring: 'all' }],
      'object-shorthand': 'error',
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts', 'src/frame/page/late.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...markupSinks,
        ...[
          'ImportSpecifier[imported.name="defineAsyncComponent"]',
          ':not(ArrowFunctionExpression) > ImportExpression',
        ].map(selector => ({ selector, message: oneWayToBeLate })),
      ],
    },
  },
  {
    // Whatever reads a rider's text takes time in proportion to its length.
    files: ['src/**/*.{ts,vue}', 'offline/**/*.ts'],
    ignores: ['**/*.test.ts'],
    plugins: { regexp },
    rules: { 'regexp/no-super-linear-backtracking': 'error', 'regexp/no-super-linear-move': 'error' },
  },
)
