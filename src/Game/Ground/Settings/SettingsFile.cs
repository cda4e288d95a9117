using System.IO;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Quellmarch.Settings;

/// <summary>The files of content/settings. They are built into the program, so that none can be missing or outdated.</summary>
internal static class SettingsFile
{
    /// <summary>Contains only these files, so changing a number doesn't recompile the game.</summary>
    private static readonly Assembly files = Assembly.Load("Quellmarch.Settings");

    /// <summary>The path of the file in the project, for messages.</summary>
    public static string PathOf(string name) => $"content/settings/{name}.json";

    public static byte[] Read(string name)
    {
        var path = PathOf(name);
        using var stream = files.GetManifestResourceStream(path)
            ?? throw new FileNotFoundException($"There is no settings file {path}", path);
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        return text;
    }

    public static JsonElement ReadJson(string name) => ParseJson(Encoding.UTF8.GetString(Read(name)), PathOf(name));

    /// <summary>Reports a mistake with the file and line.</summary>
    public static JsonElement ParseJson(string text, string file)
    {
        try { return text.ToObject(); }
        catch (JsonException e) { throw new InvalidDataException($"{file}({e.LineNumber + 1}): {e.Message}", e); }
    }
}
