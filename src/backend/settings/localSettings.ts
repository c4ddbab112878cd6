import type { Settings } from "./schema";

export const LOCAL_CLOUD_PORT = 4100;

/** The settings that point the app at a local cloud. The local cloud reads its own paths and ids from here too. */
export function localSettings(origin: string) {
  const cloud = `${origin}/cloud`;
  return {
    aws: {
      graphqlEndpoint: `${cloud}/graphql`,
      identityPoolId: "us-east-1:00000000-0000-4000-8000-000000000000",
      userPoolId: "us-east-1_LocalPool",
      userPoolClientId: "localclient000000000000000",
      oauthDomain: "localhost",
      oauthRedirectSignIn: `${origin}/,${cloud}/site/inicio/`,
      oauthRedirectSignOut: `${origin}/,${cloud}/site/inicio/`,
      bucket: "ozmilocal-produ",
      rest: {
        pushNotifications: `${cloud}/rest/push/produ`,
        statistics: `${cloud}/rest/statistics/produ`,
        master: `${cloud}/rest/master/produ`,
        externalAnalytics: `${cloud}/rest/external-analytics/produ`,
      },
      endpoints: { userPool: `${cloud}/user-pool`, identityPool: `${cloud}/identity-pool`, storage: `${cloud}/s3` },
    },
    hosts: {
      site: `${cloud}/site`,
      legalSite: `${cloud}/legal`,
      webService: `${cloud}/web`,
      ai: `${cloud}/api/talyx`,
      imageCdn: `${cloud}/images`,
      videoCdn: `${cloud}/video`,
      storage: `${cloud}/s3/ozmilocal-produ`,
      promotionalMedia: `${cloud}/promo`,
      videoDownloads: { production: `${cloud}/downloads`, development: `${cloud}/downloads` },
    },
    // The search client takes a host without a path, so this service sits at the root, under "/1".
    search: { applicationId: "LOCALSEARCH", searchKey: "0".repeat(32), host: origin },
    podcasts: {
      accountsHost: `${cloud}/podcasts`,
      apiHost: `${cloud}/podcasts`,
      clientId: "1".repeat(32),
      clientSecret: "2".repeat(32),
      showIds: ["LocalShowQuirofano0001", "LocalShowGuardia000002", "LocalShowEvidencia0003"],
    },
    featuredDiploma: { produ: "diploma-enfermeria", dev: "diploma-enfermeria", scholar: "diploma-enfermeria" },
    featuredDiplomaPicture: "diplomados/diploma-enfermeria/presentation/lamp-wide.webp",
    mapPhotos: {
      mexicoCity: "mapa/skyline-capital.webp",
      monterrey: "mapa/skyline-monterrey.webp",
      guadalajara: "mapa/skyline-guadalajara.webp",
    },
    links: {
      printLogo: `${cloud}/site/logo.png`,
      articleSource: `${cloud}/site/enlace/Biblioteca`,
      articleLicence: `${cloud}/site/enlace/Licencia`,
    },
    storePage: { ios: `${cloud}/site/tienda/ios`, android: `${cloud}/site/tienda/android` },
    supportEmail: "soporte@ozmi.example",
  } satisfies Settings;
}
