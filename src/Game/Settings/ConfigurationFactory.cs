using System.Text.Json;
using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

public static class ConfigurationFactory
{
    public static Configuration createConfiguration() => new ConfigurationDictionaryImpl();

    /// <summary>Reads a JSON document such as "Settings/UpgradesDefinitions" as settings.</summary>
    public static Configuration createConfigurationFromJSON(string filePath) => new ConfigurationJSONImpl(getJsonData(filePath));

    /// <summary>The same for a document that is referenced by content.</summary>
    public static JsonElement getJsonData(TextAsset document) => SettingsFile.ParseJson(document.Text, document.Name);

    // All files are in one folder, so the last part of the path is enough.
    public static JsonElement getJsonData(string filePath) => SettingsFile.ReadJson(filePath[(filePath.LastIndexOf('/') + 1)..]);
}
