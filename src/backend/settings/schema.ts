import { z } from "zod";

const text = z.string().min(1);
const address = z.url({ protocol: /^https?$/ });
/** Paths are appended to a base as they are, so a trailing "/" would double up. */
const base = address.refine((value) => !value.endsWith("/"), 'must not end in "/"');

/** Everything that differs between two installations of the backend. */
export const settingsSchema = z.strictObject({
  aws: z.strictObject({
    graphqlEndpoint: base,
    identityPoolId: text,
    userPoolId: text,
    userPoolClientId: text,
    oauthDomain: text,
    oauthRedirectSignIn: text,
    oauthRedirectSignOut: text,
    /** A name, "-" and the environment's name ("produ", "dev", "scholar"). */
    bucket: z.string().regex(/^[^-]+-[^-]+/, 'must be a name, "-" and the environment name'),
    rest: z.strictObject({ pushNotifications: base, statistics: base, master: base, externalAnalytics: base }),
    /** Only for a backend that is not Amazon's own, such as the local cloud. */
    endpoints: z.strictObject({ userPool: base, identityPool: base, storage: base }).optional(),
  }),
  hosts: z.strictObject({
    /** The product's web site: share links, certificate verification, legal pages. */
    site: base,
    legalSite: base,
    /** The product's web service, which takes "/feedback". */
    webService: base,
    ai: base,
    imageCdn: base,
    videoCdn: base,
    /** Where the bucket's objects can be read without a signature. */
    storage: base,
    promotionalMedia: base,
    videoDownloads: z.strictObject({ production: base, development: base }),
  }),
  search: z.strictObject({
    applicationId: text,
    searchKey: text,
    /** Only for a search service that is not Algolia's own. */
    host: base.optional(),
  }),
  podcasts: z.strictObject({
    accountsHost: base,
    apiHost: base,
    clientId: text,
    clientSecret: text,
    showIds: z.array(text).length(3),
  }),
  /** The diploma program that the home feed features, by environment name. */
  featuredDiploma: z.strictObject({ produ: text, dev: text, scholar: text }),
  /** The storage key of its picture on the home feed. */
  featuredDiplomaPicture: text,
  /** The storage keys of the photographs that a game's demonstration map shows. */
  mapPhotos: z.strictObject({ mexicoCity: text, monterrey: text, guadalajara: text }),
  links: z.strictObject({
    /** The picture on printed notes. */
    printLogo: address,
    /** Where translated articles come from, and the licence that they are shared under. */
    articleSource: address,
    articleLicence: address,
  }),
  storePage: z.strictObject({ ios: address, android: address }),
  supportEmail: z.email(),
  /** The app's id in both stores. The services' files below are issued for it. */
  applicationId: z
    .string()
    .regex(/^[a-z]\w*(\.[a-z]\w*)+$/i, 'must look like "com.example.app"')
    .optional(),

  // Each of these services stays off until its settings are given.
  analytics: z.strictObject({ iosConfigFile: text, androidConfigFile: text }).optional(),
  advertising: z.strictObject({ appId: text, clientToken: text }).optional(),
  push: z.strictObject({ androidConfigFile: text }).optional(),
  updates: z.strictObject({ url: address, signingCertificateFile: text }).optional(),
});

export type Settings = z.infer<typeof settingsSchema>;
