namespace Quellmarch.Workshop.Building;

/// <summary>Gives a part the paths for its files and remembers them.</summary>
public sealed class PackFiles(string root)
{
    private readonly List<string> written = [];

    /// <summary>Paths relative to the packs' folder.</summary>
    public IReadOnlyList<string> Written => written;

    /// <summary>The file may be in a subfolder of the pack.</summary>
    public string PathOf(string pack, string file)
    {
        var relative = $"{pack}/{file}";
        var path = Path.Combine(root, relative);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        written.Add(relative);
        return path;
    }
}
