namespace Quellmarch.Settings;

/// <summary>Follows dotted paths through any kind of configuration.</summary>
internal static class ConfigurationPath
{
    // Cached, because every object from a pool looks up its entry by path.
    private static readonly Dictionary<string, string[]> segmentsByPath = [];

    public static Configuration? Walk(Configuration root, string path, Configuration? defaultValue)
    {
        if (!segmentsByPath.TryGetValue(path, out var segments)) segmentsByPath[path] = segments = path.Split('.');
        var block = root;
        foreach (var segment in segments)
        {
            block = block.GetConfiguration(segment, null);
            if (block == null) return defaultValue;
        }
        return block;
    }
}
