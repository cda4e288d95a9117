using System.Text.Json;
using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

public static class ConfigurationFactory
{
    public static Configuration createConfiguration() => new ConfigurationDictionaryImpl();

    /// <summary>The JSON document of that name, as "Settings/UpgradesDefinitions", to be read as settings.</summary>
    public static Configuration createConfigurationFromJSON(string filePath) => new ConfigurationJSONImpl(getJsonData(filePath));

    /// <summary>The same for a document that content names.</summary>
    public static JsonElement getJsonData(TextAsset document) => SettingsFile.ParseJson(document.Text, document.Name);

    // The files lie in one folder, so the last part of the path names them.
    public static JsonElement getJsonData(string filePath) => SettingsFile.ReadJson(filePath[(filePath.LastIndexOf('/') + 1)..]);
}
