using System.IO;
using System.Reflection;
using System.Text;
using System.Text.Json;
using Quellmarch.Foundation;

namespace Quellmarch.Settings;

/// <summary>The files of content/settings. They are built into the program, so that none can be missing or half new.</summary>
internal static class SettingsFile
{
    /// <summary>It holds nothing else, so a changed number doesn't compile the game.</summary>
    private static readonly Assembly Files = Assembly.Load("Quellmarch.Settings");

    /// <summary>The file's place in the project, for messages.</summary>
    public static string PathOf(string name) => $"content/settings/{name}.json";

    public static byte[] Read(string name)
    {
        var path = PathOf(name);
        using var stream = Files.GetManifestResourceStream(path)
            ?? throw new FileNotFoundException($"There is no settings file {path}", path);
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        return text;
    }

    public static JsonElement ReadJson(string name) => ParseJson(Encoding.UTF8.GetString(Read(name)), PathOf(name));

    /// <summary>A mistake is reported with the file and its line.</summary>
    public static JsonElement ParseJson(string text, string file)
    {
        try { return text.ToObject(); }
        catch (JsonException e) { throw new InvalidDataException($"{file}({e.LineNumber + 1}): {e.Message}", e); }
    }
}
