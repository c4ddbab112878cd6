const resolveWorklets = require("react-native-worklets/jest/resolver");

// On a phone these clients use XMLHttpRequest, which Jest lacks, so it gets their Node forms.
const STORAGE_CLIENT = /@aws-amplify[\\/]storage[\\/]/;
const SEARCH_CLIENT = /^(algoliasearch|@algolia)\//;

module.exports = (request, options) => {
  if (SEARCH_CLIENT.test(request))
    return options.defaultResolver(request, { ...options, conditions: ["node", "require"] });
  if (!STORAGE_CLIENT.test(options.basedir)) return resolveWorklets(request, options);
  const extensions = options.extensions?.filter((extension) => !extension.includes(".native"));
  return options.defaultResolver(request, { ...options, extensions });
};
