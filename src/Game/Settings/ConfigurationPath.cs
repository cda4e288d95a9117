namespace Quellmarch.Settings;

static class ConfigurationPath
{
    public static Configuration? Walk(Configuration root, string path, Configuration? defaultValue)
    {
        var block = root;
        foreach (var segment in path.Split('.'))
        {
            block = block.GetConfiguration(segment, null);
            if (block == null) return defaultValue;
        }
        return block;
    }
}
