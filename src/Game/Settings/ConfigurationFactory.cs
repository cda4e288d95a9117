namespace Quellmarch.Settings;

public static class ConfigurationFactory
{
    public static Configuration createConfiguration() => new ConfigurationDictionaryImpl();
}
