import stylistic from '@stylistic/eslint-plugin'
import vue from 'eslint-plugin-vue'
import { defineConfig } from 'eslint/config'
import typescript from 'typescript-eslint'
import { rooms } from './scripts/lint/rooms.js'

const oneMarkupPlace = 'Strings become markup only through <RichText> of src/frame/markup.'
const markupSinks = [
  'AssignmentExpression > MemberExpression.left[property.name=/^(innerHTML|outerHTML|srcdoc)$/]',
  'Property[key.name=/^(innerHTML|outerHTML|srcdoc)$/]',
  'CallExpression[callee.property.name=/^(insertAdjacentHTML|createContextualFragment|setHTMLUnsafe)$/]',
  'CallExpression[callee.object.name="document"][callee.property.name=/^write(ln)?$/]',
]

export default defineConfig(
  { ignores: ['dist/', 'test-results/', '.cache/'] },
  typescript.configs.recommended,
  vue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: typescript.parser } },
  },
  {
    plugins: { '@stylistic': stylistic, velorn: { rules: { rooms } } },
    rules: {
      'velorn/rooms': 'error',
      'no-restricted-syntax': ['error', ...markupSinks.map(selector => ({ selector, message: oneMarkupPlace }))],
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
      'vue/html-indent': ['error', 2],
      'eqeqeq': ['error', 'always', { null: 'ignore' }],
      'prefer-const': ['error', { destructuring: 'all' }],
      'object-shorthand': 'error',

      '@stylistic/indent': ['error', 2, { ignoredNodes: ['ConditionalExpression *'] }],
      '@stylistic/quotes': ['error', 'single', { avoidEscape: true }],
      '@stylistic/semi': ['error', 'never'],
      '@stylistic/comma-dangle': ['error', 'always-multiline'],
      '@stylistic/arrow-parens': ['error', 'as-needed'],
      '@stylistic/no-trailing-spaces': 'error',
      '@stylistic/no-multiple-empty-lines': ['error', { max: 1, maxBOF: 0, maxEOF: 0 }],
      '@stylistic/eol-last': 'error',
    },
  },
)
