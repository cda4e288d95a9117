using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Quellmarch.Workshop.Building;

/// <summary>A short text that changes whenever the source of something changes.</summary>
public sealed partial class Fingerprint
{
    private static readonly ConcurrentDictionary<string, byte[]> sources = new();
    private static readonly ConcurrentDictionary<string, HashSet<string>> words = new();

    private readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    /// <summary>
    /// Adds the workshop's own source in these folders, so that a changed brush only redraws what it paints. The assembly
    /// contains its source files for this. Imports and lines that are only comments don't count.
    /// </summary>
    public Fingerprint Code(params ReadOnlySpan<string> folders)
    {
        var assembly = typeof(Fingerprint).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            if (!IsIn(name, folders)) continue;
            Text(name).Add(sources.GetOrAdd(name, HashOfSource));
        }
        return this;
    }

    /// <summary>Adds only those files of a folder that this code needs.</summary>
    public Fingerprint CodeFor(string code, string folder)
    {
        foreach (var name in FilesFor(code, folder)) Text(name).Add(sources.GetOrAdd(name, HashOfSource));
        return this;
    }

    /// <summary>
    /// The files whose classes the code names, those whose classes these name, and so on. Extension methods are called without
    /// naming their class, so their files always belong to it.
    /// </summary>
    public static IReadOnlyList<string> FilesFor(string code, string folder)
    {
        var rest = typeof(Fingerprint).Assembly.GetManifestResourceNames().Where(name => IsIn(name, [folder])).ToList();
        var wanted = new HashSet<string>(Word().Matches(code).Select(static word => word.Value)) { "this" };
        var found = new List<string>();
        while (rest.FindIndex(name => Declared(name).Overlaps(wanted)) is >= 0 and var next)
        {
            found.Add(rest[next]);
            wanted.UnionWith(Word().Matches(ReadSource(rest[next])).Select(static word => word.Value));
            rest.RemoveAt(next);
        }
        return [.. found.Order(StringComparer.Ordinal)];
    }

    /// <summary>Ignores the file's folder, because the game's folder may be moved or copied.</summary>
    public Fingerprint File(string path) =>
        Text(Path.GetFileName(path)).Add(System.IO.File.Exists(path) ? SHA256.HashData(System.IO.File.ReadAllBytes(path)) : []);

    public Fingerprint Text(string text)
    {
        Add(Encoding.UTF8.GetBytes(text));
        return Add([0]);
    }

    public override string ToString() => Convert.ToHexString(hash.GetCurrentHash().AsSpan(0, 12));

    /// <summary>The classes in a file, and "this" for extension methods.</summary>
    private static HashSet<string> Declared(string name) => words.GetOrAdd(name, static name =>
        [.. Declaration().Matches(ReadSource(name)).Select(static found => found.Groups[1].Success ? found.Groups[1].Value : "this")]);

    private static byte[] HashOfSource(string name) => SHA256.HashData(Encoding.UTF8.GetBytes(ReadSource(name)));

    /// <summary>Without imports and the lines that are only comments.</summary>
    private static string ReadSource(string name)
    {
        using var source = new StreamReader(typeof(Fingerprint).Assembly.GetManifestResourceStream(name)!);
        var code = new StringBuilder();
        while (source.ReadLine() is { } line)
            if (!line.AsSpan().TrimStart().StartsWith("//") && !Import().IsMatch(line)) code.Append(line).Append('\n');
        return code.ToString();
    }

    private static bool IsIn(string name, ReadOnlySpan<string> folders)
    {
        foreach (var folder in folders)
            if (name.StartsWith($"source/{folder}/", StringComparison.Ordinal)) return true;
        return false;
    }

    private Fingerprint Add(ReadOnlySpan<byte> data)
    {
        hash.AppendData(data);
        return this;
    }

    [GeneratedRegex(@"\b(?:class|struct|record|enum|interface) (?!struct\b|class\b)(\w+)|\(this |\bextension\(")]
    private static partial Regex Declaration();

    /// <summary>Not "using static" or "using A = B", which name a class.</summary>
    [GeneratedRegex(@"^using [\w.]+;")]
    private static partial Regex Import();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
