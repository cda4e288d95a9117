using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

internal static class TemplateFolder
{
    /// <summary>The templates directly in a folder of the content that can be read.</summary>
    public static List<Template> Load(string content, string folder)
    {
        var path = Path.Combine(content, "templates", folder);
        if (!Directory.Exists(path)) return [];
        return [.. Directory.EnumerateFiles(path, "*.json")
            .Select(file => Assets.LoadTemplate($"{folder}/{Path.GetFileNameWithoutExtension(file)}")).OfType<Template>()];
    }
}
