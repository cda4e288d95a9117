using SkiaSharp;

namespace Quellmarch.Engine.Text;

/// <summary>The fonts by name. Two come with the engine; others can be loaded from files and unloaded.</summary>
public static class Fonts
{
    private static readonly Dictionary<string, Font> loaded = [];

    /// <summary>For running text and small labels.</summary>
    public static Font Bold { get; } = BuiltIn("Roboto-Bold");

    /// <summary>For numbers, titles and buttons.</summary>
    public static Font ExtraBold { get; } = BuiltIn("Roboto-ExtraBold");

    /// <summary>Null if there is no such font.</summary>
    public static Font? Find(string name) => loaded.GetValueOrDefault(name);

    /// <summary>Reads a TrueType or OpenType file and registers it under the file's name; null if it is missing or damaged.</summary>
    public static Font? Load(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        if (loaded.TryGetValue(name, out var known)) return known;
        var face = File.Exists(file) ? SKTypeface.FromFile(file) : null;
        if (face == null)
        {
            Log.Error($"Font file \"{file}\" {(File.Exists(file) ? "is damaged" : "doesn't exist")}");
            return null;
        }

        return loaded[name] = new Font(name, face);
    }

    /// <summary>Forgets a font that was loaded from a file. Texts that still use it keep showing it.</summary>
    public static void Unload(Font font)
    {
        if (font != Bold && font != ExtraBold) loaded.Remove(font.Name);
    }

    private static Font BuiltIn(string name)
    {
        using var file = typeof(Fonts).Assembly.GetManifestResourceStream($"Fonts/{name}.ttf")!;
        return loaded[name] = new Font(name, SKTypeface.FromStream(file));
    }
}
