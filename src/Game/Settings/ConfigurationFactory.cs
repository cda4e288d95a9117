using System.Text.Json;

namespace Quellmarch.Settings;

public static class ConfigurationFactory
{
    public static Configuration createConfiguration() => new ConfigurationDictionaryImpl();

    /// <summary>The JSON document of that name, as "Settings/UpgradesDefinitions", to be read as settings.</summary>
    public static Configuration createConfigurationFromJSON(string filePath) => new ConfigurationJSONImpl(getJsonData(filePath));

    // The files lie in one folder, so the last part of the path names them.
    public static JsonElement getJsonData(string filePath) => SettingsFile.ReadJson(filePath[(filePath.LastIndexOf('/') + 1)..]);
}
