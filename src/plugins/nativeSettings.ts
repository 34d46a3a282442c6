import {
  AndroidConfig,
  type ConfigPlugin,
  type InfoPlist,
  withAndroidManifest,
  withGradleProperties,
  withInfoPlist,
  withPodfileProperties,
  withStringsXml,
} from 'expo/config-plugins';

const { BuildProperties, Manifest, Resources } = AndroidConfig;

type Texts = Record<string, string>;
type JsonItem = Extract<InfoPlist[string], unknown[]>[number];
type ResourcesByType = Record<string, AndroidConfig.Resources.ResourceItemXML[] | undefined>;

/** What the SDK of an outside service looks for in the generated projects. */
export interface NativeSettings {
  /** Android: `meta-data` of the application, given as a value... */
  metaData?: Texts;
  /** ...or as a resource, for readers that want the colour or drawing itself. */
  metaResources?: Texts;
  /** Android: resources by type and name. */
  resources?: Partial<Record<'string' | 'bool' | 'integer' | 'color' | 'drawable', Texts>>;
  /** Android: links and files that the app may ask other apps to open. */
  queries?: ({ scheme: string } | { mimeType: string })[];
  /** iOS: entries of Info.plist. Lists are added to what is there. */
  infoPlist?: InfoPlist;
  /** Read by the build itself: gradle.properties and Podfile.properties.json. */
  buildProperties?: Texts;
}

/** Projects may be generated anew over old ones: what an earlier run wrote is replaced, not doubled. */
function merge<Item>(before: Item[] = [], items: Item[], nameOf: (item: Item) => string = JSON.stringify) {
  return [...new Map([...before, ...items].map((item) => [nameOf(item), item])).values()];
}

const withManifest: ConfigPlugin<NativeSettings> = (
  config,
  { metaData = {}, metaResources = {}, queries = [] },
) =>
  withAndroidManifest(config, (config) => {
    const { manifest } = config.modResults;
    const application = Manifest.getMainApplicationOrThrow(config.modResults);
    for (const [name, value] of Object.entries(metaData))
      Manifest.addMetaDataItemToMainApplication(application, name, value);
    for (const [name, resource] of Object.entries(metaResources))
      Manifest.addMetaDataItemToMainApplication(application, name, resource, 'resource');

    const [visible = {}] = manifest.queries;
    const intents = queries.map((query) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: Manifest.prefixAndroidKeys(query) }],
    }));
    manifest.queries = [{ ...visible, intent: merge(visible.intent, intents) }];
    return config;
  });

const withResources: ConfigPlugin<NativeSettings> = (config, { resources = {} }) =>
  withStringsXml(config, (config) => {
    const present = config.modResults.resources as ResourcesByType;
    for (const [type, values] of Object.entries(resources)) {
      const items = Object.entries(values).map(([name, value]) =>
        Resources.buildResourceItem({ name, value }),
      );
      present[type] = merge(present[type], items, ({ $ }) => $.name);
    }
    return config;
  });

const withInfo: ConfigPlugin<NativeSettings> = (config, { infoPlist = {} }) =>
  withInfoPlist(config, (config) => {
    for (const [name, value] of Object.entries(infoPlist)) {
      const present = config.modResults[name];
      const isList = Array.isArray(value) && Array.isArray(present);
      config.modResults[name] = isList ? merge<JsonItem>(present, value) : value;
    }
    return config;
  });

const withBuildProperties: ConfigPlugin<NativeSettings> = (config, { buildProperties = {} }) => {
  config = withGradleProperties(config, (config) => {
    for (const [name, value] of Object.entries(buildProperties))
      BuildProperties.updateAndroidBuildProperty(config.modResults, name, value);
    return config;
  });
  return withPodfileProperties(config, (config) => {
    Object.assign(config.modResults, buildProperties);
    return config;
  });
};

/**
 * A plugin that writes settings into the generated projects. It holds them itself: what stands beside a
 * plugin in the app's configuration is carried by the app, where everybody can read it.
 */
export function nativeSettings(name: string, settings: NativeSettings): ConfigPlugin {
  const plugin: ConfigPlugin = (config) =>
    [withManifest, withResources, withInfo, withBuildProperties].reduce(
      (config, write) => write(config, settings),
      config,
    );
  return Object.defineProperty(plugin, 'name', { value: name });
}
